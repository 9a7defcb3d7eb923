import { useRef } from 'react';
import { useLibrary } from '../provider/useLibrary';
import type { Messaging } from './sendOptions';
import { useSessionState } from './session';

const NO_MESSAGES = { successMessage: '', errorMessage: '' };

/** Tells the member how a request ended, with the texts of the latest `initialize`. */
export function useMessaging() {
  const { throwToast } = useLibrary('toasts');
  const [messages, changeMessages] = useSessionState(NO_MESSAGES);
  const messaging = useRef<Messaging>({});

  const setSuccessMessage = (text: string) => changeMessages((current) => ({ ...current, successMessage: text }));
  const setErrorMessage = (text: string) => changeMessages((current) => ({ ...current, errorMessage: text }));
  const toast = (kind: 'success' | 'error' | 'info', message: string | undefined) => {
    if (message) {
      throwToast({ kind, message });
    }
  };
  return {
    ...messages,
    setErrorMessage,
    initialize(texts: Messaging = {}) {
      messaging.current = texts;
      changeMessages(() => NO_MESSAGES);
    },
    success() {
      toast('success', messaging.current.toast?.success);
      setSuccessMessage(messaging.current.text?.success ?? '');
    },
    error() {
      toast('error', messaging.current.toast?.error);
      setErrorMessage(messaging.current.text?.error ?? '');
    },
    partial() {
      toast('info', messaging.current.toast?.partial);
      toast('info', messaging.current.text?.partial);
    },
  };
}

export type MessagingFunctions = Omit<ReturnType<typeof useMessaging>, 'successMessage' | 'errorMessage'>;
