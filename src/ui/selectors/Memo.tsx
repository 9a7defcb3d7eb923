import { memo, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useFeature } from '@/library';
import { FormError } from '@/ui/inputs/FormError';
import { ONE_LINE_IN_BROWSER, withoutOutline } from '@/ui/inputs/fieldStyles';
import { getFontScaleProps, useIsLargeText, useTextScale } from '@/ui/inputs/textScale';
import { KATextInput } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface MemoProps {
  value: string;
  handleChange(text: string): void;
  title?: string;
  error?: string;
  placeholder?: string;
  maxLength?: number;
}

/** The memo field of a payment. Renders nothing if the institution has disabled memos. */
const Memo = memo(function Memo({ value, handleChange, title, error, placeholder, maxLength = 140 }: MemoProps) {
  const [isFocused, setIsFocused] = useState(false);
  const isLarge = useIsLargeText();
  const lineHeight = 20 * useTextScale();
  if (useFeature().featureEnabled('transfers_disable_all_memos')) {
    return null;
  }
  return (
    <View>
      <View style={[styles.row, isLarge && styles.stacked]}>
        <TextComponent semiBold dark style={styles.title}>
          {title}
        </TextComponent>
        <KATextInput
          {...getFontScaleProps()}
          Component={TextInput}
          testID="memo-input"
          accessibilityLabel={title}
          value={value}
          onChangeText={handleChange}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholder={isFocused ? '' : placeholder}
          placeholderTextColor={Colors.MEDIUM_GREY}
          selectionColor={Colors.BLACK}
          maxLength={maxLength}
          multiline
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          style={[
            styles.input,
            ONE_LINE_IN_BROWSER,
            { minHeight: PADDING + lineHeight, maxHeight: PADDING + 4 * lineHeight },
            isLarge && styles.inputBelow,
          ]}
        />
      </View>
      <FormError field={title} error={error} />
    </View>
  );
});

export default Memo;

/** Sum of the padding above and below the text. One line of text then has the minimum height of a touch target. */
const PADDING = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // With a large font size, the title and the input don't fit side by side.
  stacked: { flexDirection: 'column' },
  title: { marginRight: 20, lineHeight: 20 },
  input: {
    flex: 1,
    // Compensates for the padding, so that the larger touch area doesn't make the row higher.
    marginVertical: -12,
    paddingVertical: 12,
    fontSize: 16,
    lineHeight: 20,
    fontFamily: Fonts.BOLD,
    color: Colors.BLACK,
    textAlign: 'right',
    textAlignVertical: 'top',
    ...withoutOutline,
  },
  inputBelow: { flex: 0, marginTop: 0, textAlign: 'left' },
});
