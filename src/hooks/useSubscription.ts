import { useCallback, useEffect, useRef } from 'react';

type Handler = () => void;

/**
 * Listens for as long as the component lives, and returns a setter of the handler that is called. The setter keeps its
 * identity and draws nothing again.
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
