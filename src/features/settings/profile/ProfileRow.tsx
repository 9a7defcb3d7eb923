import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { addEmailLineBreaks } from '@/ui/text/addEmailLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';

interface ProfileRowProps {
  title: string;
  value: string;
  /** Stands behind the title. */
  explanation?: ReactNode;
  /** What can be done with the value. */
  action?: ReactNode;
}

/** Larger, most email addresses would break on a small phone. */
const LARGEST_SCALE = 1.5;

/** What the bank knows of the member, under its name. A screen reader reads both at once, unless there is more to open. */
export function ProfileRow({ title, value, explanation, action }: ProfileRowProps) {
  const isLarge = useIsLargeText();
  const valueSize = { fontSize: useLimitedSize(16, LARGEST_SCALE), lineHeight: useLimitedSize(22, LARGEST_SCALE) };
  return (
    <View style={isLarge ? styles.column : styles.row}>
      <View accessible={!explanation} style={!isLarge && styles.text}>
        <View style={styles.title}>
          <TextComponent p1 semiBold black style={styles.titleText}>
            {title}
          </TextComponent>
          {explanation}
        </View>
        <TextComponent p1 style={valueSize}>
          {addEmailLineBreaks(value)}
        </TextComponent>
      </View>
      {action}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48 },
  column: { alignItems: 'flex-start', gap: 16 },
  text: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flexShrink: 1 },
});
