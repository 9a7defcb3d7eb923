import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { ONE_LINE_IN_BROWSER, withoutOutline } from './fieldStyles';
import { getFontScaleProps } from './textScale';

interface GrowingTextInputProps extends TextInputProps {
  /** Placeholder and accessibility label of the field. */
  placeholder: string;
  ref?: Ref<TextInputInstance>;
}

/** A multiline text input without a border. It starts with one line and grows with its text. */
export function GrowingTextInput({ style, ...props }: GrowingTextInputProps) {
  return (
    <TextInput
      {...getFontScaleProps()}
      multiline
      accessibilityLabel={props.placeholder}
      placeholderTextColor={Colors.MEDIUM_GREY}
      {...props}
      style={[styles.field, ONE_LINE_IN_BROWSER, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 44,
    paddingTop: 12,
    paddingBottom: 12,
    fontSize: 16,
    lineHeight: 20,
    fontFamily: Fonts.REGULAR,
    color: Colors.BLACK,
    textAlignVertical: 'top',
    ...withoutOutline,
  },
});
