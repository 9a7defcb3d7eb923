/*
 * Keeps a count whose `increment` and `reset` functions stay the same between renders.
 */
import { useMemo, useState } from 'react';

export function useErrorTracker() {
  const [count, setCount] = useState(0);
  const functions = useMemo(
    () => ({ increment: () => setCount((latest) => latest + 1), reset: () => setCount(0) }),
    [],
  );
  return { count, ...functions };
}
