import { useFocusEffect } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent, PointerEvent } from 'react-native';

/**
 * Prevents accidental second taps.
 *
 * The second tap of a double tap could press a button that the first tap has just moved or opened under the finger. All
 * content that appears or moves therefore ignores taps for the duration of a double tap:
 * - screens, drawers and their pages: `navigation/useIgnoreDoubleTaps.ts`,
 * - rows, and buttons whose action can't be undone: `EarlyTapGuard.tsx`,
 * - the backdrop of a drawer, which closes the drawer: `drawers/host/useDrawerContainer.ts`,
 * - buttons that ask for confirmation: `buttons/useConfirmWithSecondPress.ts`.
 *
 * Some people tap the second time more slowly. Buttons whose action can't be undone therefore ignore taps until the
 * member has had time to read them.
 *
 * `useSlowTapGuard` ignores even the slowest second tap on a button that decides about other people's money or rights,
 * orders a card or erases the device.
 *
 * After a tap on "Back", a previous screen that has a back button doesn't ignore taps, so that the member can quickly
 * go back several screens.
 */
export const DOUBLE_TAP_MS = 300;
/** Minimum time for reading new content. */
export const READING_MS = 600;
/** Maximum time between the two taps of a slow double tap. */
const SLOWEST_SECOND_TAP_MS = 1000;
/** Maximum distance between the two taps of a double tap, in points. */
const MAX_TAP_DISTANCE = 30;

const NEVER = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let latestTap = NEVER;
/** The latest tap before a button with `useSlowTapGuard` appeared. */
let bringingTap = NEVER;
let wentBack = false;

export function recordTap({ nativeEvent: { pageX, pageY } }: GestureResponderEvent | PointerEvent): void {
  // Browsers report each touch as two events, and the second has no position.
  latestTap = { at: performance.now(), x: pageX ?? latestTap.x, y: pageY ?? latestTap.y };
  // A tap in another place doesn't belong to a double tap.
  if (Math.hypot(latestTap.x - bringingTap.x, latestTap.y - bringingTap.y) >= MAX_TAP_DISTANCE) {
    bringingTap = NEVER;
  }
  wentBack = false;
}

/** Records a tap on "Back". The next tap may be meant for the back button of the previous screen. */
export function recordBackButtonPress(): void {
  wentBack = true;
}

/** Returns how long the member still needs to read what the latest tap opened. */
export function getUnreadContentMs(): number {
  return latestTap.at + READING_MS - performance.now();
}

/** Returns how long a screen to which the member returns has to ignore taps. 0 or less if it doesn't have to. */
export function getDoubleTapTimeLeftMs({ isBackBelow }: { isBackBelow: boolean }): number {
  return wentBack && isBackBelow ? 0 : latestTap.at + DOUBLE_TAP_MS - performance.now();
}

function recordTapThatShowedButton(): void {
  bringingTap = latestTap;
}

/** True if the current press may be the second tap of a slow double tap whose first tap made the button appear. */
function isSlowSecondTap(): boolean {
  const passedMs = latestTap.at - bringingTap.at;
  // Keyboards and screen readers press a button without a touch, so the latest tap can be an old one.
  const isTouch = performance.now() - latestTap.at < SLOWEST_SECOND_TAP_MS;
  return isTouch && passedMs > 0 && passedMs < SLOWEST_SECOND_TAP_MS;
}

/**
 * Returns the press handler of a button whose action can't be undone. If a tap makes the button appear, the handler
 * ignores another tap in the same place for a second. `count` is the number of such buttons in a list, because a new
 * button can move the others under the finger.
 */
export function useSlowTapGuard<Arguments extends unknown[]>(
  onPress: (...details: Arguments) => void,
  count = 1,
): (...details: Arguments) => void {
  useFocusEffect(recordTapThatShowedButton);
  const countBefore = useRef(0);
  useLayoutEffect(() => {
    if (count > countBefore.current) {
      recordTapThatShowedButton();
    }
    countBefore.current = count;
  }, [count]);
  return (...details) => {
    if (!isSlowSecondTap()) {
      onPress(...details);
    }
  };
}
