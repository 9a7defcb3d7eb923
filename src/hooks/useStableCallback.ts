import { useState } from 'react';
import { useReferenceTo } from '@/library';

/** One function for the life of its component, which does what the latest render says. Memoised rows aren't drawn again for it. */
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
