/*
 * Styles the app's keyboard-aware text input as a bordered field that takes several lines by
 * default.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { withoutOutline } from '@/ui/inputs/fieldStyles';
import { getFontScaleProps } from '@/ui/inputs/textScale';
import { KATextInput } from '@/ui/keyboard';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

export function MultilineField({ style, ...props }: ComponentProps<typeof KATextInput>) {
  // The caller's props follow the defaults and can override them: the tag input passes
  // `multiline={false}`. `style` is taken out of the props, so that it extends the field's look
  // instead of replacing it.
  return (
    <KATextInput
      {...getFontScaleProps()}
      Component={TextInput}
      multiline
      placeholderTextColor={Colors.MEDIUM_GREY}
      selectionColor={Colors.DARK_GREY}
      {...props}
      style={[styles.field, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 48,
    padding: 12,
    borderWidth: 1,
    borderColor: Colors.LIGHT_GREY,
    borderRadius: 4,
    fontSize: 16,
    lineHeight: 20,
    fontFamily: Fonts.REGULAR,
    color: Colors.DARK_GREY,
    textAlignVertical: 'top',
    ...withoutOutline,
  },
});
