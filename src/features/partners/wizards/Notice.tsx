/*
 * Shows a line of text beside an icon, either as information or as an error. `isError` switches
 * the icon, the colours, the live region and the announcement together.
 */
import { StyleSheet, View } from 'react-native';
import { useAnnounceError } from '@/ui/alerts/useAnnounceError';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ERROR } from '@/ui/theme/sharedStyles';

interface NoticeProps {
  text: string;
  /** Shows the text as an error, and announces it to screen readers. */
  isError?: boolean;
}

export function Notice({ text, isError = false }: NoticeProps) {
  // Called without a condition, as hooks must be; it gets `false` in place of the text when there
  // is no error.
  useAnnounceError(isError && text);
  // Tints the icon in both cases, but the text only for an error.
  const color = isError ? ERROR : Colors.PRIMARY;
  return (
    <View aria-live={isError ? 'polite' : undefined} style={styles.notice}>
      <Icon aria-hidden icon={isError ? 'x-circle' : 'info'} size={20} color={color} />
      <TextComponent p2 style={[styles.text, isError && { color }]}>
        {text}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 10, marginVertical: 8 },
  text: { flexShrink: 1 },
});
