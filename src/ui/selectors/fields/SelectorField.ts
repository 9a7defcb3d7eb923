import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';

/** What every look of a selector's field is given. Not every look shows everything. */
export interface SelectorFieldProps {
  label?: string;
  /** The text of the current choice, never its id. */
  selected?: string;
  placeholder?: string;
  onPress(): void;
  error?: string;
  /** Without it the border turns red all the same. */
  showErrorMessage?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  dropdownIcon?: string;
  testID?: string;
}

/** The keyboard would lie over the drawer that opens. */
export function withoutKeyboard(open: () => void): () => void {
  return () => {
    Keyboard.dismiss();
    open();
  };
}
