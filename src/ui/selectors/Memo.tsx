import { memo, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useFeature } from '@/library';
import { withoutOutline } from '@/ui/inputs/fieldStyles';
import { getTextGrowth } from '@/ui/inputs/textScale';
import { KATextInput } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface MemoProps {
  value: string;
  handleChange(text: string): void;
  title?: string;
  placeholder?: string;
  maxLength?: number;
}

/** A few words that go with a payment, where the institution wants any. */
const Memo = memo(function Memo({ value, handleChange, title, placeholder, maxLength = 140 }: MemoProps) {
  const [isFocused, setIsFocused] = useState(false);
  if (useFeature().featureEnabled('transfers_disable_all_memos')) {
    return null;
  }
  return (
    <View style={styles.row}>
      <TextComponent semiBold dark style={styles.title}>
        {title}
      </TextComponent>
      <KATextInput
        {...getTextGrowth()}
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
        style={styles.input}
      />
    </View>
  );
});

export default Memo;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  title: { marginRight: 20, lineHeight: 20 },
  input: {
    flex: 1,
    // What a finger needs. It reaches into the space around the row, which is no higher for it.
    minHeight: 44,
    maxHeight: 104,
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
});
