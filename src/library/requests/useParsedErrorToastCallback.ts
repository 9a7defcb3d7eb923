import { useCallback } from 'react';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';
import { parseErrorResponse } from './errorBodies';

/** Makes an `onError` that shows what the server said, or the fallback when it said nothing readable. */
export function useParsedErrorToastCallback(
  fallback: string,
  afterToast?: () => void,
): (error: unknown) => Promise<void> {
  const latest = useReferenceTo({ toasts: useLibrary('toasts'), fallback, afterToast });
  return useCallback(
    async (error) => {
      const { errors } = await parseErrorResponse(error);
      const { toasts, fallback, afterToast } = latest.current;
      toasts.throwToast({ kind: 'error', message: errors[0]?.description || fallback });
      afterToast?.();
    },
    [latest],
  );
}
