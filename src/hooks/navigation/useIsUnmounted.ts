import { useCallback, useEffect, useRef } from 'react';

/** Tells, when an answer comes late, whether the member has closed the screen meanwhile. The function keeps its identity. */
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
