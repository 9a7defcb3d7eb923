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
 * Returns the positions at which a toast has just closed or moved away. Taps at these positions have to be blocked for
 * a moment, because the member may have aimed at the toast. Positions that a toast had only briefly are left out.
 */
export function useRecentToastPositions(places: readonly Span[]): readonly Span[] {
  const [left, setLeft] = useState(NONE);
  const { addSmartTimeout } = useSmartTimer();
  const standing = useRef<readonly ToastPosition[]>([]);
  // Toasts that close with their screen don't block taps, because the next screen can have buttons in their place.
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
    // A member who closes a toast may tap a second time, so taps are blocked for longer than after a toast has moved.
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
