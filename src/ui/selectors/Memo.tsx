import { memo, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useFeature } from '@/library';
import { FormError } from '@/ui/inputs/FormError';
import { ONE_LINE_IN_BROWSER, withoutOutline } from '@/ui/inputs/fieldStyles';
import { getFontScale, useIsLargeText, useTextScale } from '@/ui/inputs/textScale';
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

/** A few words that go with a payment, where the institution wants any. */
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
          {...getFontScale()}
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

/** Above and below the text: with one line it makes what a finger needs. */
const PADDING = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Large texts don't fit beside each other.
  stacked: { flexDirection: 'column' },
  title: { marginRight: 20, lineHeight: 20 },
  input: {
    flex: 1,
    // It reaches into the space around the row, which is no higher for it.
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
