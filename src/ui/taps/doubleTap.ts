import { useFocusEffect } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent, PointerEvent } from 'react-native';

/**
 * What moves takes no tap, and what stands takes every one.
 *
 * The second tap of a double tap would press what the first one has brought under the finger, which nobody has seen yet.
 * So whatever comes or moves gets to its place within the time of a double tap, and takes no tap on its way:
 * - screens, drawers and their pages: `navigation/useIgnoreDoubleTaps.ts`,
 * - rows, and buttons whose tap can't be taken back: `EarlyTapGuard.tsx`,
 * - what lies around a drawer, and closes it: `drawers/host/useDrawerContainer.ts`,
 * - a button that asks whether one is sure: `buttons/useConfirmWithSecondPress.ts`.
 *
 * Some people's second tap comes later than that. What can't be taken back waits for it as well, until somebody can have read
 * what they would press.
 *
 * `useSlowTapGuard` ignores even the slowest second tap on a button that decides about other people's money or rights, orders a
 * card or erases the device.
 *
 * What comes back has been seen before, and takes every tap but the second of the double tap that brought it back.
 */
export const DOUBLE_TAP_MS = 300;
/** Nobody has read anything sooner. */
export const READING_MS = 600;
/** By then the slowest second tap has come. */
const SLOWEST_SECOND_TAP_MS = 1000;
/** How far around a tap the second one may come down. */
const MAX_TAP_DISTANCE = 30;

const NEVER = { at: Number.NEGATIVE_INFINITY, y: 0 };
let latestTap = NEVER;
/** The latest tap at the time when a guarded button appeared. */
let bringingTap = NEVER;
let wentBack = false;

export function recordTap({ nativeEvent: { pageY } }: GestureResponderEvent | PointerEvent): void {
  // A browser tells of each touch twice, and the second time not where it is.
  latestTap = { at: performance.now(), y: pageY ?? latestTap.y };
  // Whoever has tapped elsewhere since then comes back on purpose.
  if (Math.abs(latestTap.y - bringingTap.y) >= MAX_TAP_DISTANCE) {
    bringingTap = NEVER;
  }
  wentBack = false;
}

/** The latest tap was on "Back", and whoever sees another one there may mean it as well. */
export function recordBackTap(): void {
  wentBack = true;
}

/** How long nobody can have read what the latest tap has brought. */
export function getUnreadContentMs(): number {
  return latestTap.at + READING_MS - performance.now();
}

/** How long the next tap may still be the second one of a double tap. */
export function getDoubleTapTimeLeftMs({ isBackBelow }: { isBackBelow: boolean }): number {
  return wentBack && isBackBelow ? 0 : latestTap.at + DOUBLE_TAP_MS - performance.now();
}

function recordBringingTap(): void {
  bringingTap = latestTap;
}

/** True if the current press may be a second tap where the first tap made a guarded button appear. */
function isSlowSecondTap(): boolean {
  const passedMs = latestTap.at - bringingTap.at;
  // Keyboards and screen readers press a button without a touch, so the latest tap can be an old one.
  const isTouch = performance.now() - latestTap.at < SLOWEST_SECOND_TAP_MS;
  return isTouch && passedMs > 0 && passedMs < SLOWEST_SECOND_TAP_MS;
}

/**
 * Returns the press handler of a button whose action can't be undone. The handler ignores a second tap in the same place within
 * a second of the tap that opened the screen, returned to it or added a button. Every other press counts, also the next one in a
 * list of `count` such buttons.
 */
export function useSlowTapGuard<Arguments extends unknown[]>(
  onPress: (...details: Arguments) => void,
  count = 1,
): (...details: Arguments) => void {
  useFocusEffect(recordBringingTap);
  const countBefore = useRef(0);
  useLayoutEffect(() => {
    if (count > countBefore.current) {
      recordBringingTap();
    }
    countBefore.current = count;
  }, [count]);
  return (...details) => {
    if (!isSlowSecondTap()) {
      onPress(...details);
    }
  };
}
