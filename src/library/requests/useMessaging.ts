import { useEffect, useRef } from 'react';
import { useLibrary } from '../provider/useLibrary';
import { getServerErrorText } from './errorBodies';
import { isReauthenticationCancelled } from './errorHandlers';
import type { Messaging } from './sendOptions';
import { useSessionScopedState } from './session';
import { useErrorToast } from './useErrorToast';

const NO_MESSAGES = { successMessage: '', errorMessage: '' };

interface Failure {
  cause?: unknown;
  isRead?: boolean;
  isUnknown?: boolean;
}

/** Returns functions that show the outcome of a request, with the messages from the last call of `initialize`. */
export function useMessaging() {
  const { throwToast } = useLibrary('toasts');
  const failure = useErrorToast();
  const [messages, changeMessages] = useSessionScopedState(NO_MESSAGES);
  const messaging = useRef<Messaging>({});
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  const setSuccessMessage = (text: string) => changeMessages((current) => ({ ...current, successMessage: text }));
  const setErrorMessage = (text: string) => changeMessages((current) => ({ ...current, errorMessage: text }));
  const toast = (kind: 'success' | 'info', message: string | undefined) => message && throwToast({ kind, message });
  const tellFailure = (message: string | undefined) => message && failure.tell(message);
  return {
    ...messages,
    setErrorMessage,
    initialize(texts: Messaging = {}) {
      messaging.current = texts;
      // The member has submitted the form again, so the previous error toasts are outdated.
      if (texts.toast?.staysOnScreen) {
        failure.takeBack();
      }
      changeMessages(() => NO_MESSAGES);
    },
    success() {
      // Closes the error toasts of previous attempts.
      failure.takeBack();
      toast('success', messaging.current.toast?.success);
      setSuccessMessage(messaging.current.text?.success ?? '');
    },
    error({ cause, isRead = false, isUnknown = false }: Failure = {}) {
      const { error, unknown, staysOnScreen = typeof error === 'function' } = messaging.current.toast ?? {};
      const text = (isUnknown && unknown) || error;
      // A failed GET request needs no message after the member has left its screen.
      const isOver = isRead && hasLeft.current;
      const isKnown = staysOnScreen && isReauthenticationCancelled(cause);
      if (!text || isOver || isKnown) {
        // No toast is needed.
      } else if (typeof text === 'function') {
        Promise.resolve(cause).then(text).then(tellFailure);
      } else if (isRead || text === unknown) {
        tellFailure(text);
      } else {
        getServerErrorText(cause, text).then(tellFailure);
      }
      setErrorMessage(messaging.current.text?.error ?? '');
    },
    partial() {
      toast('info', messaging.current.toast?.partial);
      toast('info', messaging.current.text?.partial);
    },
  };
}

export type MessagingFunctions = Omit<ReturnType<typeof useMessaging>, 'successMessage' | 'errorMessage'>;
