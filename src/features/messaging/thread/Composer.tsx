/*
 * Draws the input area below a conversation, from the attachment down to the send button. It keeps
 * no draft of its own: texts, attachment, error and loading state come from the draft object, and
 * edits, taps and removals go back through that object's functions. A new conversation adds a
 * subject and context lines above the message. While a message is being sent, a progress bar and a
 * translucent veil appear.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFocusAfterNavigating } from '@/hooks/focus/useFocusAfterNavigating';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { useAnnounceError } from '@/ui/alerts/useAnnounceError';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { GrowingTextInput } from '@/ui/inputs/GrowingTextInput';
import { useTextScale } from '@/ui/inputs/textScale';
import { CLIPPED } from '@/ui/layers/clipped';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { COLUMN } from '@/ui/screens/page';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { getFileMetaData } from '../attachments/attachedFile';
import { ImagePreview } from '../attachments/ImagePreview';
import { MessageSendLoader } from './MessageSendLoader';
import type { SupportMessages } from './useSupportMessages';

interface ComposerProps {
  draft: SupportMessages;
  /** True for the first message of a conversation, which needs a subject. */
  isNew: boolean;
  /**
   * Shown only for a new conversation. Each line is also its React key, so no two lines may be
   * equal.
   */
  additionalInformation: string[];
  /** The input that receives the focus after the screen transition. */
  focus?: 'subject' | 'message';
}

/** Height of three lines of the subject at the default font size. */
const THREE_LINES = 60;

export function Composer({ draft, isNew, additionalInformation, focus }: ComposerProps) {
  const { t } = useL10n();
  const { bottom } = useSafeAreaInsets();
  // The feature hides only the attach button. An attachment that is already in the draft is still
  // shown and can be removed.
  const canAttach = useFeature().featureEnabled('user_message_uploads');
  // The first argument is true for an input that should not take the focus. With focus "message",
  // the subject gets true and the message false. Without a focus, both get true, so at most one
  // input asks for the keyboard.
  const subjectInput = useFocusAfterNavigating(focus !== 'subject', true);
  const messageInput = useFocusAfterNavigating(focus !== 'message', true);
  // Lets the subject show three lines at larger font sizes too. A scale of 1 allows a height of 24
  // + 60 = 84, and a scale of 1.5 allows 24 + 90 = 114.
  const textScale = useTextScale();
  const { loading, errorMessage, isValid } = draft;
  const canSend = isValid && !loading;
  // Already true during the upload. This must match the condition under which AttachmentPart
  // renders something, or a divider would appear with nothing above it.
  const hasAttachment = Boolean(draft.attachment) || draft.attachmentLoading;
  // The bottom padding is the larger of the safe area and 12, so an inset of 34 stays 34 and an
  // inset of 0 becomes 12. Dividers stand only between parts that exist: a reply without an
  // attachment has none, while a new conversation with an attachment and context lines has three.
  // The veil is the last child, so it lies above the inputs and the buttons while loading.
  return (
    <ToastFreeArea ifPossible style={[styles.composer, CLIPPED, { paddingBottom: Math.max(bottom, 12) }]}>
      {canAttach && <AttachButton draft={draft} />}
      <View style={styles.column}>
        {errorMessage ? <ErrorBox text={errorMessage} /> : null}
        <View style={[styles.box, CLIPPED]}>
          {/* Scrollable, because the keyboard may leave too little space for the attachment and the subject. */}
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.head}>
            <AttachmentPart draft={draft} />
            {isNew && (
              <>
                {hasAttachment && <Divider />}
                <GrowingTextInput
                  ref={subjectInput}
                  placeholder={t('message-placeholder-subject', 'Subject')}
                  value={draft.subject}
                  onChangeText={draft.setSubject}
                  style={[styles.subject, { maxHeight: 24 + THREE_LINES * textScale }]}
                />
              </>
            )}
            {isNew && additionalInformation.length > 0 && (
              <>
                <Divider />
                <View style={styles.context}>
                  {additionalInformation.map((line) => (
                    <TextComponent key={line} p3 mediumGrey numberOfLines={1}>
                      {line}
                    </TextComponent>
                  ))}
                </View>
              </>
            )}
          </ScrollView>
          {(hasAttachment || isNew) && <Divider />}
          <View style={styles.row}>
            <GrowingTextInput
              ref={messageInput}
              placeholder={
                isNew ? t('message-placeholder-message', 'Message') : t('message-placeholder-reply', 'Reply to message')
              }
              value={draft.message}
              onChangeText={draft.setMessage}
              style={styles.message}
            />
            <EarlyTapGuard>
              <Icon
                icon="arrow-up"
                size={18}
                color={canSend ? Colors.ON_PRIMARY : Colors.WHITE}
                accessibilityLabel={t('message-button-send', 'Send message')}
                accessibilityHint={t('message-button-send', 'Send message')}
                aria-disabled={!canSend}
                onPress={draft.submit}
                style={[styles.send, canSend && styles.ready]}
              />
            </EarlyTapGuard>
          </View>
          <MessageSendLoader visible={loading} />
        </View>
      </View>
      {loading && <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.veil} />}
    </ToastFreeArea>
  );
}

/**
 * The vertical margin is 0 because the neighbouring parts bring their own padding. The horizontal
 * 12 lines up with the text of the subject and the context.
 */
function Divider() {
  return <ItemSeparator style={styles.divider} />;
}

function AttachButton({ draft }: { draft: SupportMessages }) {
  const { t } = useL10n();
  const { attachment, attachmentLoading, loading, onPressAttach } = draft;
  // A message holds one attachment, and a running upload already takes its place. The press
  // handler checks this too, so another file can't be picked until the current one is removed.
  const isFull = Boolean(attachment) || attachmentLoading;
  return (
    <Icon
      icon="paperclip"
      size={22}
      color={isFull || loading ? Colors.LIGHT_GREY : Colors.BLACK}
      accessibilityLabel={t('message-button-attach', 'Attach file')}
      accessibilityHint={t('message-hint-attach', 'Attach a file to this thread')}
      aria-disabled={isFull || loading}
      onPress={() => !isFull && onPressAttach()}
      style={styles.attach}
    />
  );
}

function AttachmentPart({ draft }: { draft: SupportMessages }) {
  const { t } = useL10n();
  const { attachment, attachmentLoading, clearAttachment } = draft;
  // Returning null also avoids the padding of an empty row. Past this point, a finished attachment
  // takes precedence over the loading state, so the dots appear only while there is no file to
  // preview.
  if (!attachment && !attachmentLoading) {
    return null;
  }
  return (
    <View style={styles.attachment}>
      {attachment ? (
        <>
          <ImagePreview file={getFileMetaData(attachment.uri)} />
          <Icon
            icon="x"
            size={16}
            color={Colors.WHITE}
            accessibilityLabel={t('message-button-remove-attachment', 'Remove attachment')}
            accessibilityHint={t('message-hint-remove-attachment', 'Remove this attachment from this thread')}
            onPress={clearAttachment}
            style={styles.remove}
          />
        </>
      ) : (
        <>
          <BouncingDots color={Colors.MEDIUM_GREY} />
          <TextComponent p2>{t('message-label-uploading', 'Uploading attachment')}</TextComponent>
        </>
      )}
    </View>
  );
}

/**
 * Mounted only while there is an error text, so the box fades in each time an error appears, but
 * not when one text replaces another. React Native supports aria-live only on Android, whereas the
 * hook gets the text on every platform.
 */
function ErrorBox({ text }: { text: string }) {
  useAnnounceError(text);
  return (
    <Animated.View entering={FadeIn} aria-live="polite" style={styles.error}>
      <Icon aria-hidden icon="alert-circle" size={18} color={Colors.RED} />
      <TextComponent p2 shrink>
        {text}
      </TextComponent>
    </Animated.View>
  );
}

/**
 * The send button measures 30 + 2 × 7 = 44, as high as the attach button, whose bottom margin of 1
 * makes up for the border of the box. This keeps both icons level. The composer, the box and the
 * row may shrink when the keyboard takes space, and flexGrow 0 keeps the scrollable head no taller
 * than its content. The box hides its overflow, so the progress bar follows the rounded corners.
 */
const styles = StyleSheet.create({
  composer: {
    ...COLUMN,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 12,
    paddingTop: 8,
    paddingHorizontal: 20,
    backgroundColor: Colors.WHITE,
  },
  column: { flex: 1, alignSelf: 'stretch', justifyContent: 'flex-end', gap: 8 },
  box: { flexShrink: 1, borderWidth: 1, borderColor: Colors.LIGHT_GREY, borderRadius: 8, overflow: 'hidden' },
  head: { flexGrow: 0 },
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'flex-end' },
  divider: { marginVertical: 0, marginHorizontal: 12 },
  subject: { paddingHorizontal: 12, fontFamily: Fonts.SEMIBOLD },
  context: { gap: 2, padding: 12 },
  message: { flex: 1, alignSelf: 'stretch', minWidth: 0, maxHeight: 144, paddingLeft: 12 },
  send: {
    width: 30,
    height: 30,
    margin: 7,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: Colors.MEDIUM_GREY,
  },
  ready: { backgroundColor: Colors.PRIMARY_GROUND },
  attach: { minHeight: 44, justifyContent: 'center', marginBottom: 1 },
  attachment: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  remove: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: Colors.DARK_GREY,
  },
  error: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.RED,
    backgroundColor: Colors.LIGHT_RED,
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255,255,255,0.5)' },
});
