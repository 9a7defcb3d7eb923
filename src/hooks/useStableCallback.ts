import { useState } from 'react';
import { useReferenceTo } from '@/library';

/** Returns a stable function that calls the latest `run`, so that it doesn't re-render memoised rows. */
export function useStableCallback<Arguments extends unknown[]>(
  run: (...values: Arguments) => void,
): (...values: Arguments) => void {
  const latest = useReferenceTo(run);
  const [steady] = useState(
    () =>
      (...values: Arguments) =>
        latest.current(...values),
  );
  return steady;
}
