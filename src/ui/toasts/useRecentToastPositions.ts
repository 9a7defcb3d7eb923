import { useLayoutEffect, useRef, useState } from 'react';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { DOUBLE_TAP_MS, READING_MS } from '@/ui/taps/doubleTap';
import type { Span } from './findFreeSpan';

interface ToastPosition extends Span {
  since: number;
}

const NONE: readonly Span[] = [];

/**
 * Gives where notices have just gone or moved away from. A finger may still be on its way to one of them, and nobody can have
 * seen yet what it would press there now. Where one has only passed through, such as above the button of a drawer that was
 * leaving, nobody has aimed at it.
 */
export function useRecentToastPositions(places: readonly Span[]): readonly Span[] {
  const [left, setLeft] = useState(NONE);
  const { addSmartTimeout } = useSmartTimer();
  const standing = useRef<readonly ToastPosition[]>([]);
  // One that goes with its screen leaves the next one alone, which has buttons of its own there.
  const screenSince = useRef(Number.NEGATIVE_INFINITY);
  useOnScreenChange(() => {
    screenSince.current = performance.now();
    setLeft(NONE);
  });
  useLayoutEffect(() => {
    const now = performance.now();
    const before = standing.current;
    const next = places.map(
      ({ top, bottom }) =>
        before.find((stand) => stand.top === top && stand.bottom === bottom) ?? { top, bottom, since: now },
    );
    standing.current = next;
    // Everybody sees one jump away. Only whoever has closed it, however soon, may tap there once more.
    const [aimedAtMs, guardedMs] =
      next.length < before.length ? [DOUBLE_TAP_MS, READING_MS] : [READING_MS, DOUBLE_TAP_MS];
    const gone = before.filter(
      (stand) => !next.includes(stand) && now - Math.max(stand.since, screenSince.current) >= aimedAtMs,
    );
    if (gone.length > 0) {
      setLeft((current) => [...current, ...gone]);
      addSmartTimeout(
        () => setLeft((current) => current.filter((span) => !gone.some((one) => one === span))),
        guardedMs,
      );
    }
  }, [places, addSmartTimeout]);
  return left;
}
