import type { HostInstance } from 'react-native';

interface TapBlocker {
  /** For the view whose buttons are meant. */
  props: { ref?(view: HostInstance | null): void; onStartShouldSetResponderCapture?(): boolean };
  refuseTaps(durationMs: number): void;
}

/** A phone's touches ask on their way down to a button, and are taken from it here. */
export function createTapBlocker(): TapBlocker {
  let refusedUntil = 0;
  return {
    props: { onStartShouldSetResponderCapture: () => performance.now() < refusedUntil },
    refuseTaps: (durationMs) => {
      refusedUntil = performance.now() + durationMs;
    },
  };
}
