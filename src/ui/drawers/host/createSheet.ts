import { Easing, type SharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { logFirebaseEvent } from '@/analytics';
import type { CloseDrawer, DrawerCloseMode, DrawerEvents } from '../protocol';

/** Minimum distance between the status bar and the sheet, in points. */
export const FULL_SCREEN_MARGIN_TOP = 60;
export const ANIMATION_TIMING_IN = 250;
const ANIMATION_TIMING_OUT = 150;

// Reanimated skips both animations if the phone's "reduce motion" setting is on.
const SLIDE_IN = { duration: ANIMATION_TIMING_IN, easing: Easing.bezier(0.12, 0.7, 0.55, 0.98) };
const SLIDE_OUT = { duration: ANIMATION_TIMING_OUT, easing: Easing.quad };

/** Delays the "close" event until the drawer's route is removed, because listeners may navigate. */
const CLOSE_EVENT_DELAY_MS = 10;

interface SheetOptions {
  /** Distance between the status bar and the top of the sheet, in points. */
  position: SharedValue<number>;
  scrimOpacity: SharedValue<number>;
  maxHeight: number;
  emit: DrawerEvents['emit'];
  /** Called as soon as `close` is called, even during a resize animation. */
  onLeave(): void;
  removeRoute(): void;
}

/** A sheet is "closed" until its first page is measured. A "resizing" sheet ends its animation before it closes. */
type DrawerState = 'closed' | 'resizing' | 'open' | 'closing';

/** Animates the sheet to the height of the focused page, without re-renders. */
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
    // A height change during the closing animation must not reopen the sheet.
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
     * Called on unmount. Emits "close", unless the system's back action removed an open drawer. Later calls
     * of `close` have no effect.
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
      // Browsers report a height of 0 for covered pages.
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
