import { useEffect, useRef, useState } from 'react';

/** The second tap of a double tap comes within this time, before anybody can have read what it would answer. */
export const DOUBLE_TAP_MS = 400;

/** Lets a button ask whether the member is sure. `press` is true for the tap that says so. */
export function useQuestion({ standsForMs }: { standsForMs?: number } = {}) {
  const [isAsking, setIsAsking] = useState(false);
  const askedAt = useRef(0);
  useEffect(() => {
    if (isAsking && standsForMs !== undefined) {
      const timer = setTimeout(() => setIsAsking(false), standsForMs);
      return () => clearTimeout(timer);
    }
  }, [isAsking, standsForMs]);

  const press = (): boolean => {
    if (!isAsking) {
      askedAt.current = performance.now();
      setIsAsking(true);
      return false;
    }
    return performance.now() - askedAt.current > DOUBLE_TAP_MS;
  };
  return { isAsking, press, takeBack: () => setIsAsking(false) };
}
