/*
 * Renders a titled multiline text field with an error and an optional hint below it. The value is
 * controlled by the caller, and each edit goes out through onChangeText.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { FormError } from '@/ui/inputs/FormError';
import { withoutOutline } from '@/ui/inputs/fieldStyles';
import { getFontScaleProps } from '@/ui/inputs/textScale';
import { KATextInput } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { FieldTitle } from './FieldTitle';

interface AlertTextInputProps {
  title: string;
  value: string;
  onChangeText(text: string): void;
  placeholder?: string;
  subText?: string;
  error?: string;
}

/**
 * The rest props carry value, onChangeText and placeholder to the input. They are spread before
 * the fixed props, so a caller can't override those. The title is also the input's accessibility
 * label, because the visible heading is a separate element.
 */
export function AlertTextInput({ title, subText, error, ...props }: AlertTextInputProps) {
  return (
    <View>
      <FieldTitle text={title} />
      <KATextInput
        {...getFontScaleProps()}
        {...props}
        Component={TextInput}
        accessibilityLabel={title}
        placeholderTextColor={Colors.MEDIUM_GREY}
        multiline
        style={styles.input}
      />
      <FormError error={error} />
      {subText && (
        <TextComponent p2 mediumGrey style={styles.subText}>
          {subText}
        </TextComponent>
      )}
    </View>
  );
}

/**
 * The input's text starts at the top on Android, where a tall field would otherwise centre it
 * vertically.
 */
const styles = StyleSheet.create({
  input: {
    minHeight: 72,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
    fontSize: 16,
    fontFamily: Fonts.REGULAR,
    color: Colors.DARK_GREY,
    textAlignVertical: 'top',
    ...withoutOutline,
  },
  subText: { marginTop: 8 },
});
