import { useEffect, useRef, useState } from 'react';
import { READING_MS } from '@/ui/taps/doubleTap';

/** Lets a button ask whether the member is sure. `press` is true for the tap that says so. */
export function useConfirmWithSecondPress({ standsForMs }: { standsForMs?: number } = {}) {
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
    // A second tap may come before anybody can have read what it would answer.
    return performance.now() - askedAt.current > READING_MS;
  };
  return { isAsking, press, takeBack: () => setIsAsking(false) };
}
