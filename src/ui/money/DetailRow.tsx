/*
 * Shows a label with its value beside it, or below it for large text. Strings get the standard
 * text style, while other React nodes are rendered as they are and must bring their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';

interface DetailRowProps {
  label: string;
  value?: ReactNode;
  /** Adds space above the row. */
  pad?: boolean;
}

export function DetailRow({ label, value, pad = true }: DetailRowProps) {
  const isLarge = useIsLargeText();
  // A missing or empty value counts as text and becomes "-". The number 0 would too, so pass it as
  // a string: "0" isn't falsy and is displayed.
  const isText = !value || typeof value === 'string';
  return (
    <View style={[styles.row, isLarge && styles.stacked, pad && styles.padded]}>
      <TextComponent p2 mediumGrey style={styles.label}>
        {label}
      </TextComponent>
      {isText ? (
        <TextComponent p2 semiBold black right={!isLarge} style={styles.value}>
          {value || '-'}
        </TextComponent>
      ) : (
        value
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  // For large font sizes.
  stacked: { flexDirection: 'column', gap: 2 },
  padded: { marginTop: 16 },
  label: { flexShrink: 0 },
  value: { flexShrink: 1 },
});
