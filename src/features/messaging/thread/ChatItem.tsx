/*
 * Renders one message of a conversation: its day and sender where needed, the time, a text bubble
 * and a preview with a download button for each link. The body is split into words and links,
 * which are drawn separately. Whether the day and the sender appear is already decided in the
 * message, so neighbouring messages aren't needed here. The sender also determines the side and
 * the colors.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import type { DisplayMessage } from '@/store/slices/messaging';
import { Icon } from '@/ui/icon/Icon';
import { useLinking } from '@/ui/markdown/useLinking';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { MediaPreview } from '../attachments/MediaPreview';
import { formatMessageDay, formatMessageTime } from '../messageTimes';
import { parseMessage } from './messageText';

/**
 * The thread screen sets the flag by position in its inverted list, where index 0 is the message
 * at the bottom. A message therefore loses the flag once enough newer ones have arrived.
 */
interface ChatItemProps {
  message: DisplayMessage;
  /** Only new messages fade in. Older ones mount and unmount while the member scrolls. */
  isAmongNewest: boolean;
}

/** A message with its time. The day and the sender are shown only if they differ from the previous message. */
export function ChatItem({ message, isAmongNewest }: ChatItemProps) {
  const { t } = useL10n();
  const { body, created_at, isSelf, newDate, showSender } = message;
  const day = newDate && formatMessageDay(created_at, t);
  // A null body is read as empty text. A message with links but no words gets no bubble, while one
  // with neither still gets an empty bubble.
  const { words, links } = parseMessage(body ?? '');
  // Shared by the time row, the bubble and each link. Without alignSelf, they would stretch over
  // the full width.
  const side = isSelf ? styles.self : styles.support;
  return (
    <Animated.View entering={isAmongNewest ? FadeIn : undefined} style={styles.item}>
      {day && (
        <View style={styles.day}>
          <View style={styles.line} />
          <TextComponent p3 mediumGrey centered shrink>
            {day}
          </TextComponent>
          <View style={styles.line} />
        </View>
      )}
      <View style={[styles.meta, side]}>
        {showSender && (
          <TextComponent p3 semiBold black>
            {isSelf ? t('message-label-self', 'Self') : t('message-label-support', 'Support')}
          </TextComponent>
        )}
        <TextComponent p3 mediumGrey>
          {formatMessageTime(created_at, t)}
        </TextComponent>
      </View>
      {(words || links.length === 0) && (
        <View style={[styles.bubble, side, isSelf ? styles.ownBubble : styles.supportBubble]}>
          <TextComponent p1 black style={isSelf && styles.ownText}>
            {words}
          </TextComponent>
        </View>
      )}
      {links.map(({ address, label }, index) => (
        // The URL can't be the key, because each response contains a newly signed URL.
        // biome-ignore lint/suspicious/noArrayIndexKey: the links of a sent message never change their order
        <View key={index} style={side}>
          <MediaPreview uri={address} label={label} style={isSelf && styles.reversed}>
            <DownloadButton url={address} />
          </MediaPreview>
        </View>
      ))}
    </Animated.View>
  );
}

/**
 * Opening isn't awaited, so the event counts taps, not completed downloads.
 */
function DownloadButton({ url }: { url: string }) {
  const { t } = useL10n();
  const openLink = useLinking();
  const download = () => {
    openLink(url);
    logFirebaseEvent('tap_download_file');
  };
  return (
    <Icon
      icon="download"
      size={20}
      color={Colors.PRIMARY}
      accessibilityLabel={t('message-button-download', 'Download file')}
      onPress={download}
      style={styles.download}
    />
  );
}

/**
 * The bubble's corners have a radius of 16, except for one of 4 at the bottom on the sender's
 * side. The download icon of 20 is centered in a circle of 44, which leaves 12 around it to tap.
 */
const styles = StyleSheet.create({
  item: { gap: 4, paddingHorizontal: 20, paddingVertical: 6 },
  day: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  line: { flex: 1, height: 1, backgroundColor: Colors.BORDER_GREY },
  meta: { flexDirection: 'row', gap: 6 },
  self: { alignSelf: 'flex-end' },
  support: { alignSelf: 'flex-start' },
  bubble: { maxWidth: '85%', paddingVertical: 10, paddingHorizontal: 14, borderRadius: 16 },
  ownBubble: { backgroundColor: Colors.PRIMARY_GROUND, borderBottomRightRadius: 4 },
  ownText: { color: Colors.ON_PRIMARY },
  supportBubble: { backgroundColor: Colors.PRIMARY_10, borderBottomLeftRadius: 4 },
  reversed: { flexDirection: 'row-reverse' },
  download: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Colors.PRIMARY_10,
  },
});
