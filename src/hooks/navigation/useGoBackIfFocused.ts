import { useNavigation } from '@react-navigation/native';

/** Goes back from the screen that it belongs to. Who has left that one meanwhile stays where they are. */
export function useGoBackIfFocused(): () => void {
  const { isFocused, goBack } = useNavigation();
  return () => {
    if (isFocused()) {
      goBack();
    }
  };
}
