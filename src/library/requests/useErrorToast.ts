import { useMemo } from 'react';
import { useLibrary } from '../provider/useLibrary';

/** Returns stable functions that show and close error toasts. Requests with `messaging` do this automatically. */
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
