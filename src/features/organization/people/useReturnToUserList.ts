import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useNavigate } from '@/hooks/navigation/useNavigate';

/** Returns a function that navigates to the user list, unless the member has already left the form. */
export function useReturnToUserList(): () => void {
  const hasLeft = useIsUnmounted();
  const { navigate } = useNavigate();
  return () => {
    if (!hasLeft()) {
      navigate('AccessManagerUserList');
    }
  };
}
