import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useNavigate } from '@/hooks/navigation/useNavigate';

/** Gives the function that returns to everybody after a change, unless the member has left the form by then. */
export function useReturnToUserList(): () => void {
  const hasLeft = useIsUnmounted();
  const { navigate } = useNavigate();
  return () => {
    if (!hasLeft()) {
      navigate('AccessManagerUserList');
    }
  };
}
