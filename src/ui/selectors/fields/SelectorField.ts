import { type AccessibilityProps, Keyboard, Platform, type StyleProp, type ViewStyle } from 'react-native';

/** Props of all selector fields. Some of the fields ignore the placeholder or `disabled`. */
export interface SelectorFieldProps {
  label?: string;
  /** Text of the selected value, not its id. */
  selected?: string;
  placeholder?: string;
  onPress(): void;
  error?: string;
  /** If false, an error only turns the border red. */
  showErrorMessage?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  dropdownIcon?: string;
  testID?: string;
}

/** Returns a function that closes the keyboard first, because the keyboard would cover the opened drawer. */
export function dismissKeyboardFirst(open: () => void): () => void {
  return () => {
    Keyboard.dismiss();
    open();
  };
}

/** Returns the accessibility props of a field. In browsers, screen readers read the button's content instead. */
export function getAccessibilityProps({ label, selected }: Pick<SelectorFieldProps, 'label' | 'selected'>) {
  const description: AccessibilityProps =
    Platform.OS === 'web' ? {} : { accessibilityLabel: label, accessibilityValue: { text: selected } };
  return { accessibilityRole: 'button', ...description } as const;
}
