import { Easing, type SharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { logFirebaseEvent } from '@/analytics';
import type { CloseDrawer, DrawerCloseMode, DrawerEvents } from '../protocol';

/** The sheet never comes closer to the top than this. */
export const FULL_SCREEN_MARGIN_TOP = 60;
export const ANIMATION_TIMING_IN = 250;
const ANIMATION_TIMING_OUT = 150;

// Both end at once for members who have asked their phone for less motion.
const SLIDE_IN = { duration: ANIMATION_TIMING_IN, easing: Easing.bezier(0.12, 0.7, 0.55, 0.98) };
const SLIDE_OUT = { duration: ANIMATION_TIMING_OUT, easing: Easing.quad };

/** Lets the navigation finish before whoever opened the drawer goes on. */
const CLOSE_EVENT_DELAY_MS = 10;

interface SheetOptions {
  /** How far the sheet stands below the top of the space it has. */
  position: SharedValue<number>;
  scrimOpacity: SharedValue<number>;
  maxHeight: number;
  emit: DrawerEvents['emit'];
  /** Called as soon as it is certain that the sheet leaves. */
  onLeave(): void;
  removeRoute(): void;
}

/** "closed" until the first page has been measured. Only while "resizing" does a sheet wait before it closes. */
type DrawerState = 'closed' | 'resizing' | 'open' | 'closing';

/** Moves the sheet to the height of the page in front, and away again. It draws nothing anew. */
export function createSheet({ position, scrimOpacity, maxHeight, emit, onLeave, removeRoute }: SheetOptions) {
  const pageHeights = new Map<string, number>();
  let availableHeight = maxHeight;
  let focusedPage = '';
  let restingPlace: number | undefined;
  let state: DrawerState = 'closed';
  let waitingClose: { mode?: DrawerCloseMode; extra?: number } | undefined;

  const settle = (place: number) => {
    if (state !== 'resizing' || place !== restingPlace) {
      return;
    }
    state = 'open';
    if (waitingClose) {
      close(waitingClose.mode, waitingClose.extra);
    }
  };

  const fitToPage = () => {
    const height = pageHeights.get(focusedPage);
    // A page that changes while the sheet leaves must not call it back.
    if (height === undefined || state === 'closing') {
      return;
    }
    const place = Math.max(FULL_SCREEN_MARGIN_TOP, availableHeight - height);
    if (place === restingPlace) {
      return;
    }
    restingPlace = place;
    state = 'resizing';
    scrimOpacity.set(withTiming(1, SLIDE_IN));
    position.set(
      withTiming(place, SLIDE_IN, (isFinished) => {
        if (isFinished) {
          scheduleOnRN(settle, place);
        }
      }),
    );
  };

  const close: CloseDrawer = (mode, extra = 0) => {
    onLeave();
    if (state === 'resizing') {
      waitingClose ??= { mode, extra };
      return;
    }
    if (state === 'closing') {
      return;
    }
    state = 'closing';
    scrimOpacity.set(withTiming(0, SLIDE_OUT));
    if (mode) {
      emit('cancel', { mode });
    }
    position.set(
      withTiming(availableHeight + extra, SLIDE_OUT, (isFinished) => {
        if (isFinished) {
          scheduleOnRN(removeRoute);
        }
      }),
    );
    logFirebaseEvent('tap_exit');
  };

  return {
    close,
    /**
     * For a drawer that is gone, whose pages may still be waiting for an answer. Its opener hears of it, unless the system
     * took away one that was to stay.
     */
    forget: () => {
      if (state === 'closing' || waitingClose) {
        setTimeout(() => emit('close'), CLOSE_EVENT_DELAY_MS);
      }
      state = 'closing';
    },
    setMaxHeight: (height: number) => {
      availableHeight = height;
      fitToPage();
    },
    focusScreen: (pageKey: string) => {
      focusedPage = pageKey;
      fitToPage();
    },
    setScreenHeight: (pageKey: string, height: number) => {
      // In a browser a page behind another one measures nothing.
      if (height > 0) {
        pageHeights.set(pageKey, height);
        fitToPage();
      }
    },
    resetScreenHeight: (pageKey: string) => {
      pageHeights.delete(pageKey);
    },
  };
}

export type Sheet = ReturnType<typeof createSheet>;
