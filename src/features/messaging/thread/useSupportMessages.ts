import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useCreateThread, useFetchNewMessages, useSendMessage } from '@/hooks/messaging/messagingRequests';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { triggerHaptic } from '@/platform/haptics';
import type { RootState } from '@/store/reducers';
import { type SupportThread, selectors } from '@/store/slices/messaging';
import { selectToken } from '@/store/slices/session';
import { type Attachment, useFileUpload } from '../attachments/useFileUpload';

interface Draft {
  /** Undefined for a new conversation. */
  thread?: SupportThread;
  subject: string;
  message: string;
  /** Lines about the subject of a new conversation. They are added above the first message. */
  additionalInformation: string[];
  onCreate(thread: SupportThread): void;
  onSent(): void;
}

const SEPARATOR = '-'.repeat(21);

/** Adds the context lines above the message. The member's text isn't trimmed. */
function addContext(lines: string[], message: string): string {
  return lines.length > 0 ? [...lines, SEPARATOR, message].join('\n') : message;
}

export function useSupportMessages({ thread, additionalInformation, onCreate, onSent, ...given }: Draft) {
  const [subject, setSubject] = useState(given.subject);
  const [message, setMessage] = useState(given.message);
  const [loading, setLoading] = useState(false);
  // A ref, because the second tap of a double tap arrives before `loading` is rendered.
  const isSending = useRef(false);
  const createThread = useCreateThread();
  const sendMessage = useSendMessage();
  const newMessages = useFetchNewMessages();
  const failure = useShowSendError();
  const attaching = useAttachment(isSending);
  const { attachment, attachmentLoading } = attaching;

  const teams = useSelector(selectors.selectSupportTeamOptions);
  const [chosenTeamId, setChosenTeamId] = useState<string>();
  const supportTeamId = chosenTeamId ?? teams[0]?.value;
  const selectSupportTeam = (id: string | null) => {
    setChosenTeamId(id ?? undefined);
    logFirebaseEvent('select_support_team');
  };

  const isWritten = Boolean(message.trim() && (thread || subject.trim()));
  /** The message can't be sent until its photo is uploaded. */
  const isValid = isWritten && !attachmentLoading;

  /** Sends the message. Resolves with its conversation, or with null if sending failed. */
  const store = async (): Promise<SupportThread | null> => {
    const url = attachment?.url;
    if (thread) {
      return (await sendMessage.send(thread.id, { body: message, url })) ? thread : null;
    }
    return createThread.send({ subject, body: addContext(additionalInformation, message), url, supportTeamId });
  };

  const submit = async () => {
    if (isSending.current || !isValid) {
      return;
    }
    isSending.current = true;
    setLoading(true);
    attaching.clearError();
    const tellFailure = failure.prepare();
    // Cleared before the response, so that the member can type the next message in the meantime.
    setMessage('');
    const storedIn = await store();
    if (storedIn) {
      attaching.forget(attachment);
      await newMessages.send(storedIn.id);
      triggerHaptic('notificationSuccess');
    } else {
      setMessage((next) => [message, next].filter(Boolean).join('\n'));
      tellFailure();
    }
    isSending.current = false;
    setLoading(false);
    if (storedIn) {
      onSent();
      if (!thread) {
        onCreate(storedIn);
      }
      logFirebaseEvent(thread ? 'submit_send_message' : 'submit_create_thread');
    }
  };

  // An attachment error is always newer than the other errors, because sending a message clears it.
  const errorMessage = attaching.error || failure.text || newMessages.errorMessage;
  useEffect(() => {
    if (errorMessage) {
      triggerHaptic('notificationError');
    }
  }, [errorMessage]);

  return {
    subject,
    setSubject,
    message,
    setMessage,
    isValid,
    loading,
    submit,
    errorMessage,
    teams,
    supportTeamId,
    selectSupportTeam,
    attachment,
    attachmentLoading,
    onPressAttach: attaching.onPressAttach,
    clearAttachment: attaching.clearAttachment,
  };
}

export type SupportMessages = ReturnType<typeof useSupportMessages>;

/** Shows the error of an unsent message above the input or, if the member has left the conversation, in a toast. */
function useShowSendError() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { getState } = useStore<RootState>();
  const hasLeft = useIsUnmounted();
  const [text, setText] = useState('');
  const message = t('messages-error-send', 'Message failed to send. Please try again.');
  const prepare = () => {
    setText('');
    const token = selectToken(getState());
    return () => {
      if (!hasLeft()) {
        setText(message);
      } else if (selectToken(getState()) === token) {
        throwToast({ kind: 'error', message });
      }
    };
  };
  return { text, prepare };
}

function useAttachment(isSending: { current: boolean }) {
  const { attachFile, loading } = useFileUpload();
  const [attachment, setAttachment] = useState<Attachment>();
  const [error, setError] = useState('');
  /** Removes the photo that was sent. A photo that was chosen in the meantime belongs to the next message. */
  const forget = (sent?: Attachment) => setAttachment((current) => (current === sent ? undefined : current));
  const clearError = () => setError('');

  const onPressAttach = async () => {
    logFirebaseEvent('tap_attach_file');
    clearError();
    if (isSending.current) {
      return;
    }
    const outcome = await attachFile();
    if ('error' in outcome) {
      setError(outcome.error);
    } else if ('url' in outcome) {
      setAttachment(outcome);
    }
  };
  const clearAttachment = () => {
    clearError();
    forget(attachment);
    logFirebaseEvent('tap_clear_attachment');
  };
  return { attachment, attachmentLoading: loading, error, clearError, forget, onPressAttach, clearAttachment };
}
