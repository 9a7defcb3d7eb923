import { useRef, useState } from 'react';
import { useLibrary } from '../provider/useLibrary';
import type { Messaging } from './sendOptions';

/** Tells the member how a request ended, with the texts of the latest `initialize`. */
export function useMessaging() {
  const { throwToast } = useLibrary('toasts');
  const [successMessage, setSuccessMessage] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const messaging = useRef<Messaging>({});

  const toast = (kind: 'success' | 'error' | 'info', message: string | undefined) => {
    if (message) {
      throwToast({ kind, message });
    }
  };
  return {
    successMessage,
    errorMessage,
    setErrorMessage,
    initialize(texts: Messaging = {}) {
      messaging.current = texts;
      setSuccessMessage('');
      setErrorMessage('');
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
