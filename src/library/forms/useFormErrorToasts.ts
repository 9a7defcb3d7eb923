import { useEffect } from 'react';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';

/** Says what is wrong with each field of a form in a toast, again whenever that changes. */
export function useFormErrorToasts(errors: object): void {
  const toasts = useReferenceTo(useLibrary('toasts'));
  useEffect(() => {
    for (const message of Object.values(errors)) {
      if (message) {
        toasts.current.throwToast({ kind: 'error', message: `form error: ${message}` });
      }
    }
  }, [errors, toasts]);
}
