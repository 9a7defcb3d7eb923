import { useCallback, useEffect, useRef } from 'react';

type Handler = () => void;

/**
 * Subscribes while the component is mounted. Returns a stable function that replaces the handler without a re-render.
 */
export function useSubscription(
  subscribe: (listener: Handler) => () => void,
  firstHandler?: Handler,
): (handler?: Handler) => void {
  const handler = useRef(firstHandler);
  useEffect(() => subscribe(() => handler.current?.()), [subscribe]);
  return useCallback((next) => {
    handler.current = next;
  }, []);
}
