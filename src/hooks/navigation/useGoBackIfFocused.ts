import { useNavigation } from '@react-navigation/native';

/** Returns a function that goes back, unless the member has left the screen in the meantime. */
export function useGoBackIfFocused(): () => void {
  const { isFocused, goBack } = useNavigation();
  return () => {
    if (isFocused()) {
      goBack();
    }
  };
}
