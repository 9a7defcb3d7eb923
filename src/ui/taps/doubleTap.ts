import type { GestureResponderEvent, PointerEvent } from 'react-native';

/**
 * What moves takes no tap, and what stands takes every one.
 *
 * The second tap of a double tap would press what the first one has brought under the finger, which nobody has seen yet.
 * So whatever comes or moves gets to its place within the time of a double tap, and takes no tap on its way:
 * - screens, drawers and their pages: `navigation/useScreenTaps.ts`,
 * - rows, and buttons whose tap can't be taken back: `Settling.tsx`,
 * - what lies around a drawer, and closes it: `drawers/host/useDrawerContainer.ts`,
 * - a button that asks whether one is sure: `buttons/useQuestion.ts`.
 *
 * Some people's second tap comes later than that. What can't be taken back waits for it as well, until somebody can have read
 * what they would press.
 *
 * Where one tap decides about other people's money or rights, not even the slowest second tap may: `useSlowTapGuard.ts`.
 *
 * What comes back has been seen before, and takes every tap but the second of the double tap that brought it back.
 */
export const DOUBLE_TAP_MS = 300;
/** Nobody has read anything sooner. */
export const READING_MS = 600;
/** By then the slowest second tap has come. */
const SLOWEST_MS = 1000;
/** How far around a tap the second one may come down. */
const MISS = 30;

const NEVER = { at: Number.NEGATIVE_INFINITY, y: 0 };
let latestTap = NEVER;
/** That which has brought or moved the buttons that decide. */
let bringingTap = NEVER;
let wentBack = false;

export function noteTap({ nativeEvent: { pageY } }: GestureResponderEvent | PointerEvent): void {
  // A browser tells of each touch twice, and the second time not where it is.
  latestTap = { at: performance.now(), y: pageY ?? latestTap.y };
  // Whoever has tapped elsewhere since then comes back on purpose.
  if (Math.abs(latestTap.y - bringingTap.y) >= MISS) {
    bringingTap = NEVER;
  }
  wentBack = false;
}

/** The latest tap was on "Back", and whoever sees another one there may mean it as well. */
export function noteBack(): void {
  wentBack = true;
}

/** How long nobody can have read what the latest tap has brought. */
export function countUnreadMs(): number {
  return latestTap.at + READING_MS - performance.now();
}

/** How long the next tap may still be the second one of a double tap. */
export function countDoubleTapMs({ isBackBelow }: { isBackBelow: boolean }): number {
  return wentBack && isBackBelow ? 0 : latestTap.at + DOUBLE_TAP_MS - performance.now();
}

/** The buttons that decide have come, come back or moved, and nobody has aimed at where they are. */
export function noteDecisions(): void {
  bringingTap = latestTap;
}

/** Whether the tap on a button that decides may be the second one of that which has brought it. */
export function isSlowSecondTap(): boolean {
  const passedMs = latestTap.at - bringingTap.at;
  return passedMs > 0 && passedMs < SLOWEST_MS;
}
