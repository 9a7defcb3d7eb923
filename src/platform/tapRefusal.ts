import type { HostInstance } from 'react-native';

interface TapBlocker {
  /** Props for the view that contains the buttons. */
  props: { ref?(view: HostInstance | null): void; onStartShouldSetResponderCapture?(): boolean };
  refuseTaps(durationMs: number): void;
}

/** Blocks taps on the buttons in a view, which captures the touch before a button receives it. */
export function createTapBlocker(): TapBlocker {
  let refusedUntil = 0;
  return {
    props: { onStartShouldSetResponderCapture: () => performance.now() < refusedUntil },
    refuseTaps: (durationMs) => {
      refusedUntil = performance.now() + durationMs;
    },
  };
}
