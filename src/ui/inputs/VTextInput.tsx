/*
 * Renders a single bordered text input whose value belongs to the parent. Typed text passes
 * through `normalizeTypedText`, together with the keyboard type, before the parent's handler
 * receives it. The only state is the focus, which changes the border. All styles are flattened
 * into one object first, because the selection color is derived from the same result that styles
 * the input.
 */
import { type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { useFlatStyle } from '@/hooks/useFlatStyle';
import { testProperties } from '@/ui/testProperties';
import { getFontColor } from '@/ui/text/getFontColor';
import { Colors } from '@/ui/theme/Colors';
import { sharedStyles } from '@/ui/theme/sharedStyles';
import { withoutOutline } from './fieldStyles';
import { setInputKind } from './inputKind';
import { getFontScaleProps } from './textScale';
import { normalizeTypedText } from './typedText';

/**
 * The props are an explicit selection, so a caller can't pass `autoCapitalize` or `autoCorrect`,
 * which are both switched off below.
 */
export interface VTextInputProps
  extends Pick<
    TextInputProps,
    | 'placeholder'
    | 'placeholderTextColor'
    | 'editable'
    | 'keyboardType'
    | 'returnKeyType'
    | 'maxLength'
    | 'onChangeText'
    | 'onSubmitEditing'
    | 'onEndEditing'
    | 'accessibilityLabel'
    | 'accessibilityHint'
    | 'testID'
  > {
  /** Accessibility label. The parent renders the visible label. */
  label?: string;
  /**
   * A number is converted to a string, so 0 appears as "0". With undefined, the input is
   * uncontrolled and keeps its own text.
   */
  value?: string | number;
  /** Turns the border red. The parent renders the error message. */
  error?: string | readonly string[] | boolean | null;
  onFocus?: () => void;
  onBlur?: () => void;
  style?: StyleProp<TextStyle>;
  ref?: Ref<TextInputInstance>;
}

/** The text field of the older screens. Newer screens use FloatingLabelInput. */
export function VTextInput({
  label,
  accessibilityLabel = label,
  placeholder,
  accessibilityHint = placeholder,
  placeholderTextColor = Colors.MEDIUM_GREY,
  value,
  error,
  onFocus,
  onBlur,
  onChangeText,
  style,
  testID,
  ...props
}: VTextInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  // Later entries win: the focus border replaces a border from `style`, and the error style comes
  // last, so that an error remains visible during focus.
  const flatStyle = useFlatStyle([
    sharedStyles.textBox,
    styles.growing,
    style,
    isFocused && { borderColor: Colors.NEVER_RED, borderWidth: 2 },
    Boolean(error) && sharedStyles.borderError,
  ]);
  return (
    <TextInput
      {...getFontScaleProps()}
      {...props}
      {...testProperties(testID)}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      placeholder={placeholder}
      placeholderTextColor={placeholderTextColor}
      value={value?.toString()}
      autoCapitalize="none"
      autoCorrect={false}
      selectionColor={getFontColor(flatStyle)}
      style={flatStyle}
      onFocus={() => {
        setIsFocused(true);
        onFocus?.();
      }}
      onBlur={() => {
        setIsFocused(false);
        onBlur?.();
      }}
      onChangeText={(text) => onChangeText?.(normalizeTypedText(text, props.keyboardType))}
    />
  );
}
VTextInput.displayName = 'TextInput';
// The kind is set for each component separately. InputRoutingNumber renders this field but
// registers itself as 'text'.
setInputKind(VTextInput, 'box');

const styles = StyleSheet.create({
  growing: { height: 'auto', minHeight: sharedStyles.textBox.height, ...withoutOutline },
});
