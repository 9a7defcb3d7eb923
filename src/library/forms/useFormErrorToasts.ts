import { useEffect } from 'react';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';

/** Shows a toast for each error whenever the errors of a form change. */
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
