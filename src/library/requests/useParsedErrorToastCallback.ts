import { useCallback } from 'react';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';
import { getServerErrorText } from './errorBodies';
import { isReauthenticationCancelled } from './errorHandlers';

/**
 * Returns an `onError` callback that shows the server's message, or the fallback if there is none for members. A
 * cancelled re-authentication shows no toast.
 */
export function useParsedErrorToastCallback(
  fallback: string,
  afterToast?: () => void,
  uniqueId?: string,
): (error: unknown) => Promise<void> {
  const latest = useReferenceTo({ toasts: useLibrary('toasts'), fallback, afterToast, uniqueId });
  return useCallback(
    async (error) => {
      if (!isReauthenticationCancelled(error)) {
        const message = await getServerErrorText(error, latest.current.fallback);
        const { toasts, uniqueId } = latest.current;
        toasts.throwToast({ kind: 'error', message, uniqueId });
      }
      latest.current.afterToast?.();
    },
    [latest],
  );
}
