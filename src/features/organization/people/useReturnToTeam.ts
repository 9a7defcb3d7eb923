import { useHasLeft } from '@/hooks/navigation/useHasLeft';
import { useNavigate } from '@/hooks/navigation/useNavigate';

/** Gives the function that returns to everybody after a change, unless the member has left the form by then. */
export function useReturnToTeam(): () => void {
  const hasLeft = useHasLeft();
  const { navigate } = useNavigate();
  return () => {
    if (!hasLeft()) {
      navigate('AccessManagerUserList');
    }
  };
}
