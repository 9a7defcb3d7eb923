import { useMemo } from 'react';
import { useLibrary } from '../provider/useLibrary';

/**
 * Tells the member that something failed, until it has worked. A request does so by itself when it is given its texts as
 * `messaging`. Both functions keep their identity.
 */
export function useErrorToast() {
  const { throwToast, closeToast } = useLibrary('toasts');
  return useMemo(() => {
    const shown = new Set<unknown>();
    return {
      tell(message: string, kind: 'error' | 'info' = 'error'): void {
        shown.add(throwToast({ kind, message }));
      },
      takeBack(): void {
        shown.forEach(closeToast);
        shown.clear();
      },
    };
  }, [throwToast, closeToast]);
}
