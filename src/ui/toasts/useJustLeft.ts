import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { READING_MS } from '@/ui/taps/doubleTap';
import type { Span } from './findRoom';

const NONE: readonly Span[] = [];

/**
 * Gives where notices have just gone or moved away from. A finger may still be on its way to one of them, and nobody can have
 * seen yet what it would press there now.
 */
export function useJustLeft(places: readonly Span[]): readonly Span[] {
  const [left, setLeft] = useState(NONE);
  const latest = useRef(places);
  useLayoutEffect(() => {
    // One that has grown with its text, or that another has joined, is still there.
    const gone = latest.current.filter(({ top, bottom }) =>
      places.every((place) => place.top > top || place.bottom < bottom),
    );
    latest.current = places;
    if (gone.length > 0) {
      setLeft((current) => [...current, ...gone]);
    }
  }, [places]);
  useEffect(() => {
    if (left.length === 0) {
      return undefined;
    }
    const timer = setTimeout(() => setLeft(NONE), READING_MS);
    return () => clearTimeout(timer);
  }, [left]);
  return left;
}
