import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';

interface ScreenHeadProps {
  title: string;
  /** Of the title. */
  testID?: string;
  /** What stands at the other end of its line, such as icons or the step of a flow. */
  children?: ReactNode;
  /** `PAGE`, unless the head stands in one. */
  style?: StyleProp<ViewStyle>;
}

/** So large, the longest word of a title still fits on a small phone. */
const LARGEST_SCALE = 1.9;

/** What a screen asks or says, above everything else. */
export function ScreenTitle({ title, testID, children, style }: ScreenHeadProps) {
  const isLarge = useIsLargeText();
  const fontSize = useLimitedSize(20, LARGEST_SCALE);
  return (
    <View style={[styles.row, isLarge && styles.wrapped, style]}>
      <TextComponent bold black accessibilityRole="header" testID={testID} style={[styles.title, { fontSize }]}>
        {noOrphanWords(title)}
      </TextComponent>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 24, rowGap: 12, marginBottom: 12 },
  // Large texts don't fit beside each other.
  wrapped: { flexWrap: 'wrap' },
  title: { flexGrow: 1, flexShrink: 1 },
});
