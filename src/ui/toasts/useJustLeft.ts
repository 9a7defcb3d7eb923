import { useEffect, useLayoutEffect, useState } from 'react';
import { READING_MS } from '@/ui/taps/doubleTap';
import type { Span } from './findRoom';

const NONE: readonly Span[] = [];

/**
 * Gives where notices have just gone or moved away from. A finger may still be on its way to one of them, and nobody can have
 * seen yet what it would press there now.
 */
export function useJustLeft(places: readonly Span[]): readonly Span[] {
  const [left, setLeft] = useState(NONE);
  useLayoutEffect(() => () => setLeft((current) => [...current, ...places]), [places]);
  useEffect(() => {
    if (left.length === 0) {
      return undefined;
    }
    const timer = setTimeout(() => setLeft(NONE), READING_MS);
    return () => clearTimeout(timer);
  }, [left]);
  return left;
}
