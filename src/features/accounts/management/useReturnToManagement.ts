import { useNavigation } from '@react-navigation/native';
import { useNavigate } from '@/hooks/navigation/useNavigate';

/** Shows all linked accounts after another was linked. Who has left the screen for that meanwhile stays where they are. */
export function useReturnToManagement(): () => void {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  return () => {
    if (isFocused()) {
      navigate('AccountManagement');
    }
  };
}
