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
  /** The conversation that is answered, or none for a new one. */
  thread?: SupportThread;
  subject: string;
  message: string;
  /** What a new conversation is about, in lines that stand ahead of the message. */
  additionalInformation: string[];
  onCreate(thread: SupportThread): void;
  onSent(): void;
}

const SEPARATOR = '-'.repeat(21);

/** Nothing is trimmed: the institution reads what the member wrote. */
function addContext(lines: string[], message: string): string {
  return lines.length > 0 ? [...lines, SEPARATOR, message].join('\n') : message;
}

/** What the member writes, attaches and sends. */
export function useSupportMessages({ thread, additionalInformation, onCreate, onSent, ...given }: Draft) {
  const [subject, setSubject] = useState(given.subject);
  const [message, setMessage] = useState(given.message);
  const [loading, setLoading] = useState(false);
  // The second of two quick taps comes before the first is drawn.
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
  /** A photo that is still on its way belongs to the message. */
  const isValid = isWritten && !attachmentLoading;

  /** Resolves with the conversation that the message is now part of. */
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
    // What is typed from now on belongs to the next message.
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

  // Sending takes the photo's error away, so that one is always the latest.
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

/** Says beside the field that a message didn't leave, or in a notice to whoever has left the conversation meanwhile. */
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

/** The one photo that goes out with the next message. */
function useAttachment(isSending: { current: boolean }) {
  const { attachFile, loading } = useFileUpload();
  const [attachment, setAttachment] = useState<Attachment>();
  const [error, setError] = useState('');
  /** One that was chosen meanwhile belongs to the next message. */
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
