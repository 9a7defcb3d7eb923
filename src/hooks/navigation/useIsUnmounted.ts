import { useCallback, useEffect, useRef } from 'react';

/** Returns a stable function that returns true after the unmount, for example to ignore a late response. */
export function useIsUnmounted(): () => boolean {
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);
  return useCallback(() => hasLeft.current, []);
}
