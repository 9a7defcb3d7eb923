import type { GestureResponderEvent, HostInstance } from 'react-native';

interface TapRefusal {
  /** For the view whose buttons are meant. */
  props: {
    ref?(view: HostInstance | null): void;
    onStartShouldSetResponderCapture?(event: GestureResponderEvent): boolean;
  };
  refuseTaps(durationMs: number): void;
}

/** From the upper edge of the window. */
interface Stripe {
  top: number;
  height: number;
}

let refusedStripe = { top: 0, height: 0, until: 0 };

/**
 * Refuses the taps on one stripe of the window, whatever comes to stand there. Only views that heed it do, so that a list
 * around them can still be scrolled from there.
 */
export function refuseTapsOn(stripe: Stripe, durationMs: number): void {
  refusedStripe = { ...stripe, until: performance.now() + durationMs };
}

function isOnRefusedStripe(event: GestureResponderEvent): boolean {
  const { top, height, until } = refusedStripe;
  return performance.now() < until && Math.abs(event.nativeEvent.pageY - top - height / 2) < height / 2;
}

/** A phone's touches ask on their way down to a button, and are taken from it here. */
export function createTapRefusal({ heedsStripe = false } = {}): TapRefusal {
  let refusedUntil = 0;
  return {
    props: {
      onStartShouldSetResponderCapture: (event) =>
        performance.now() < refusedUntil || (heedsStripe && isOnRefusedStripe(event)),
    },
    refuseTaps: (durationMs) => {
      refusedUntil = performance.now() + durationMs;
    },
  };
}
