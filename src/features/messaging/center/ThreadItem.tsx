/*
 * Renders one conversation as a row with its subject and the day of its last update, and opens it
 * when tapped. If the caller asks for the indicator, read rows also contain the dot but leave it
 * uncolored, which keeps the subjects aligned.
 */
import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useOpenThread } from '@/hooks/messaging/useOpenThread';
import { useL10n } from '@/l10n';
import type { SupportThread } from '@/store/slices/messaging';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { formatMessageDay } from '../messageTimes';

interface ThreadItemProps {
  item: SupportThread;
  /** Shows a dot on conversations with unread messages. */
  showReadIndicator: boolean;
  testID: string;
}

export function ThreadItem({ item, showReadIndicator, testID }: ThreadItemProps) {
  const openThread = useOpenThread();
  const { t } = useL10n();
  const { subject, updated_at, is_read } = item;
  // Requires an explicit `false`, so a conversation without `is_read` counts as read. Screen
  // readers skip the dot, so the same flag also sets the hint that tells them about new messages.
  const isUnread = showReadIndicator && is_read === false;
  const open = () => {
    openThread(item);
    logFirebaseEvent('tap_message_thread');
  };
  return (
    <VTouchableOpacity
      testID={testID}
      accessibilityHint={isUnread ? t('message-center-hint-unread', 'Has new messages') : undefined}
      onPress={open}
      style={styles.row}
    >
      {showReadIndicator && (
        <View aria-hidden testID={isUnread ? 'unread' : 'read'} style={[styles.dot, isUnread && styles.unread]} />
      )}
      <View style={styles.texts}>
        <TextComponent p1 semiBold black testID="subject">
          {subject}
        </TextComponent>
        <TextComponent p2 testID="date">
          {formatMessageDay(updated_at, t)}
        </TextComponent>
      </View>
    </VTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 20 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  unread: { backgroundColor: Colors.PRIMARY },
  texts: { flex: 1, gap: 4 },
});
