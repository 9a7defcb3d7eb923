import { useEffect, useRef, useState } from 'react';
import { READING_MS } from '@/ui/taps/doubleTap';

/** Asks for confirmation after the first press. `press` returns true for the press that confirms. */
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
    // Ignores a second press that is too fast for the member to have read the question.
    return performance.now() - askedAt.current > READING_MS;
  };
  return { isAsking, press, takeBack: () => setIsAsking(false) };
}
