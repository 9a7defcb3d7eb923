import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';

interface ScreenHeadProps {
  title: string;
  /** Used for the title text. */
  testID?: string;
  /** Rendered on the right of the title, such as icons or the current step. */
  children?: ReactNode;
  /** Pass `PAGE`, unless the parent has this style. */
  style?: StyleProp<ViewStyle>;
}

/** Maximum font scale at which the longest word of a title fits on a small phone. */
const LARGEST_SCALE = 1.9;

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
  // With a large font size, the title and the children don't fit side by side.
  wrapped: { flexWrap: 'wrap' },
  title: { flexGrow: 1, flexShrink: 1 },
});
