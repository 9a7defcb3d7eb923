import { useCallback, useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';

/** Makes a callback that waits for the end of the loading, so that an early tap isn't lost. */
export function useDeferredCallback(loading: boolean, run: () => void): () => void {
  const latest = useReferenceTo({ loading, run });
  const isWaiting = useRef(false);

  useEffect(() => {
    if (!loading && isWaiting.current) {
      isWaiting.current = false;
      latest.current.run();
    }
  }, [loading, latest]);

  return useCallback(() => {
    if (latest.current.loading) {
      isWaiting.current = true;
    } else {
      latest.current.run();
    }
  }, [latest]);
}
