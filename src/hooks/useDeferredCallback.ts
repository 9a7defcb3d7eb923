import { useCallback, useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';

/** Returns a function that calls `run`. During loading, the call is postponed until loading has finished. */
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
