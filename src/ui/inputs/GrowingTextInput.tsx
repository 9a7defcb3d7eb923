import type { Ref } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { withoutOutline } from './fieldStyles';
import { getTextGrowth } from './textScale';

interface GrowingTextInputProps extends TextInputProps {
  /** Stands in the empty field, and names it. */
  placeholder: string;
  ref?: Ref<TextInputInstance>;
}

/** A bare field that begins with one line and grows with its text. */
export function GrowingTextInput({ style, ...props }: GrowingTextInputProps) {
  return (
    <TextInput
      {...getTextGrowth()}
      multiline
      accessibilityLabel={props.placeholder}
      placeholderTextColor={Colors.MEDIUM_GREY}
      {...props}
      style={[styles.field, ONE_LINE_IN_BROWSER, style]}
    />
  );
}

/** Phones do this by themselves. */
const ONE_LINE_IN_BROWSER: object | false = Platform.OS === 'web' && { fieldSizing: 'content', overflow: 'auto' };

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
