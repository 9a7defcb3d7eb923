import { useNavigateFromHere } from '@/hooks/navigation/useNavigateFromHere';

/** Shows all linked accounts after another was linked. */
export function useReturnToManagement(): () => void {
  const navigate = useNavigateFromHere();
  return () => navigate('AccountManagement');
}
