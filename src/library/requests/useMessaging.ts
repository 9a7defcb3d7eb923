import { useEffect, useRef } from 'react';
import { useLibrary } from '../provider/useLibrary';
import type { Messaging } from './sendOptions';
import { useSessionState } from './session';

const NO_MESSAGES = { successMessage: '', errorMessage: '' };

/** Tells the member how a request ended, with the texts of the latest `initialize`. */
export function useMessaging() {
  const { throwToast, closeToast } = useLibrary('toasts');
  const [messages, changeMessages] = useSessionState(NO_MESSAGES);
  const messaging = useRef<Messaging>({});
  const lastError = useRef<unknown>(undefined);
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  const setSuccessMessage = (text: string) => changeMessages((current) => ({ ...current, successMessage: text }));
  const setErrorMessage = (text: string) => changeMessages((current) => ({ ...current, errorMessage: text }));
  const toast = (kind: 'success' | 'error' | 'info', message: string | undefined) => {
    return message ? throwToast({ kind, message }) : undefined;
  };
  return {
    ...messages,
    setErrorMessage,
    initialize(texts: Messaging = {}) {
      messaging.current = texts;
      changeMessages(() => NO_MESSAGES);
    },
    success() {
      // What has worked by now needs no notice of its failure.
      if (lastError.current) {
        closeToast(lastError.current);
        lastError.current = undefined;
      }
      toast('success', messaging.current.toast?.success);
      setSuccessMessage(messaging.current.text?.success ?? '');
    },
    /** Of what a screen only wanted to show, nobody is told who has left it. */
    error({ isRead = false, isUnknown = false } = {}) {
      if (!isRead || !hasLeft.current) {
        const { error, unknown = error } = messaging.current.toast ?? {};
        lastError.current = toast('error', isUnknown ? unknown : error);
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
