/*
 * Gives callers a function that opens account management when they need it.
 */
import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';

export function useOpenAccountManagement(): () => void {
  const navigate = useNavigateIfFocused();
  return () => navigate('AccountManagement');
}
