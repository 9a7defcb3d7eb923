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
import { getFontScale, useTextScale } from './textScale';
import { normalizeTypedText } from './typedText';

export interface PlainTextInputProps extends Omit<TextInputProps, 'onFocus' | 'onBlur'> {
  label?: string;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Laid over the grey text of a field that can't be edited. */
  unEditableStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInputInstance>;
}

/** The field inside the box of a floating label. It fills the box, so that a touch anywhere in it finds the field. */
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
    // Lines that scroll would pass through a padding, and below the label.
    props.multiline ? [styles.lines, { top: labelHeight }] : { paddingTop: labelHeight },
    style,
    !editable && [styles.notEditable, unEditableStyle],
  ]);
  return (
    <TextInput
      {...getFontScale()}
      {...props}
      {...testProperties(testID)}
      editable={editable}
      accessibilityLabel={accessibilityLabel}
      // Until the label floats up, it lies where the placeholder would be.
      placeholder={isActive ? placeholder : undefined}
      // Of a password, it would be read out while it is hidden.
      accessibilityValue={props.secureTextEntry === undefined ? { text: props.value } : undefined}
      selectionColor={getFontColor(flatStyle)}
      style={flatStyle}
      onFocus={() => onFocus?.()}
      onBlur={() => onBlur?.()}
      onChangeText={(text) => onChangeText?.(normalizeTypedText(text, props.keyboardType))}
    />
  );
});

/** What is typed stands below the label that has floated up. */
const LABEL_HEIGHT = 18;

const styles = StyleSheet.create({
  field: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    // With a height of its own, the field stays in its place whatever margins its owner's style has.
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
