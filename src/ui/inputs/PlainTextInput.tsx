import { memo, type Ref, useContext } from 'react';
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
import { Fonts } from '@/ui/theme/fonts';
import { FloatingLabelContext } from './FloatingLabelContext';
import { withoutOutline } from './fieldStyles';
import { getFontScaleProps, useTextScale } from './textScale';
import { normalizeTypedText } from './typedText';

export interface PlainTextInputProps extends Omit<TextInputProps, 'onFocus' | 'onBlur'> {
  label?: string;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Added to the default style if the field isn't editable. */
  unEditableStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInputInstance>;
}

/** The text input inside a FloatingLabelContainer. It fills the container, so that a tap anywhere focuses it. */
export const PlainTextInput = memo(function PlainTextInput({
  label,
  accessibilityLabel = label,
  style,
  editable = true,
  unEditableStyle,
  onFocus,
  onBlur,
  onChangeText,
  placeholder,
  testID,
  ...props
}: PlainTextInputProps) {
  const { isActive } = useContext(FloatingLabelContext);
  const labelHeight = LABEL_HEIGHT * useTextScale();
  const flatStyle = useFlatStyle([
    styles.field,
    // Multiline text would scroll into a padding, behind the label, so the input itself starts below the label.
    props.multiline ? [styles.lines, { top: labelHeight }] : { paddingTop: labelHeight },
    style,
    !editable && [styles.notEditable, unEditableStyle],
  ]);
  return (
    <TextInput
      {...getFontScaleProps()}
      {...props}
      {...testProperties(testID)}
      editable={editable}
      accessibilityLabel={accessibilityLabel}
      // In an empty field without focus, the label covers the position of the placeholder.
      placeholder={isActive ? placeholder : undefined}
      // Screen readers would read out the value of a hidden password.
      accessibilityValue={props.secureTextEntry === undefined ? { text: props.value } : undefined}
      selectionColor={getFontColor(flatStyle)}
      style={flatStyle}
      onFocus={() => onFocus?.()}
      onBlur={() => onBlur?.()}
      onChangeText={(text) => onChangeText?.(normalizeTypedText(text, props.keyboardType))}
    />
  );
});

/** Space above the text for the floating label. */
const LABEL_HEIGHT = 18;

const styles = StyleSheet.create({
  field: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    // An explicit height, unlike `bottom: 0`, isn't reduced by a bottom margin in the parent's style.
    height: '100%',
    paddingHorizontal: 12,
    paddingBottom: 0,
    fontSize: 16,
    fontFamily: Fonts.REGULAR,
    color: Colors.DARK_GREY,
    ...withoutOutline,
  },
  lines: { height: 'auto', bottom: 0, paddingTop: 0, textAlignVertical: 'top' },
  notEditable: { color: Colors.MEDIUM_GREY },
});
