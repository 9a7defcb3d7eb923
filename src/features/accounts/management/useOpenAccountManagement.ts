import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';

/** Shows all linked accounts after another was linked. */
export function useOpenAccountManagement(): () => void {
  const navigate = useNavigateIfFocused();
  return () => navigate('AccountManagement');
}
