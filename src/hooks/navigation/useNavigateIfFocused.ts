import { useNavigation } from '@react-navigation/native';
import { useNavigate } from './useNavigate';

/** Returns a function that opens another screen, unless the member has left the current one in the meantime. */
export function useNavigateIfFocused(): ReturnType<typeof useNavigate>['navigate'] {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  return (...screen) => {
    if (isFocused()) {
      navigate(...screen);
    }
  };
}
