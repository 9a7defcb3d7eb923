import { useEffect, useRef } from 'react';
import { useLibrary } from '../provider/useLibrary';
import { getServerErrorText } from './errorBodies';
import { isReauthenticationCancelled } from './errorHandlers';
import type { Messaging } from './sendOptions';
import { useStateOfSession } from './session';
import { useErrorToast } from './useErrorToast';

const NO_MESSAGES = { successMessage: '', errorMessage: '' };

interface Failure {
  cause?: unknown;
  isRead?: boolean;
  isUnknown?: boolean;
}

/** Tells the member how a request ended, with the texts of the latest `initialize`. */
export function useMessaging() {
  const { throwToast } = useLibrary('toasts');
  const failure = useErrorToast();
  const [messages, changeMessages] = useStateOfSession(NO_MESSAGES);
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
      // Whoever sends a form once more has read what was wrong with it.
      if (texts.toast?.staysOnScreen) {
        failure.takeBack();
      }
      changeMessages(() => NO_MESSAGES);
    },
    success() {
      // What has worked by now needs no notice of its failure.
      failure.takeBack();
      toast('success', messaging.current.toast?.success);
      setSuccessMessage(messaging.current.text?.success ?? '');
    },
    error({ cause, isRead = false, isUnknown = false }: Failure = {}) {
      const { error, unknown, staysOnScreen = typeof error === 'function' } = messaging.current.toast ?? {};
      const text = (isUnknown && unknown) || error;
      // Of what a screen only wanted to show, nobody is told who has left it.
      const isOver = isRead && hasLeft.current;
      const isKnown = staysOnScreen && isReauthenticationCancelled(cause);
      if (!text || isOver || isKnown) {
        // There is nothing to tell.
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
