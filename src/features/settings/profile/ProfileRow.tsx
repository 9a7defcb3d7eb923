import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';

interface ProfileRowProps {
  title: string;
  value: string;
  /** Rendered after the title, such as a tooltip. */
  explanation?: ReactNode;
  /** Rendered beside the value, such as an Edit button. */
  action?: ReactNode;
}

/** Maximum font scale. At a larger scale, most email addresses would wrap on a small phone. */
const LARGEST_SCALE = 1.5;

/** A profile field. Screen readers read title and value as one element, unless there is an `explanation` to focus. */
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
          {allowAddressLineBreaks(value)}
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
