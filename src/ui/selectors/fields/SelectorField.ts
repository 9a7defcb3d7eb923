import { type AccessibilityProps, Keyboard, Platform, type StyleProp, type ViewStyle } from 'react-native';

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
export function dismissKeyboardFirst(open: () => void): () => void {
  return () => {
    Keyboard.dismiss();
    open();
  };
}

/** What a screen reader says of the field. In a browser a button has no value, but says what stands in it. */
export function getAccessibilityLabel({ label, selected }: Pick<SelectorFieldProps, 'label' | 'selected'>) {
  const description: AccessibilityProps =
    Platform.OS === 'web' ? {} : { accessibilityLabel: label, accessibilityValue: { text: selected } };
  return { accessibilityRole: 'button', ...description } as const;
}
