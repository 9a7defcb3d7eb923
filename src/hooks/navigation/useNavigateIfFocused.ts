import { useNavigation } from '@react-navigation/native';
import { useNavigate } from './useNavigate';

/** Opens a screen from the one that it belongs to. Who has left that one meanwhile isn't called away from where they are. */
export function useNavigateIfFocused(): ReturnType<typeof useNavigate>['navigate'] {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  return (...screen) => {
    if (isFocused()) {
      navigate(...screen);
    }
  };
}
