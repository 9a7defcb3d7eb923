import { useRef } from 'react';
import { type ClockReading, getClockReading, getMsSince } from '@/library';
import { useResumeHandler } from '../useResumeHandler';

/** Enough time to copy a password or a code from another application. */
const MAX_BACKGROUND_MS = 60_000;

/** Calls `forget` when the application returns after a long time, to clear passwords and Social Security numbers. */
export function useClearSecretsAfterBackground(forget: () => void): void {
  const leftAt = useRef<ClockReading>(undefined);
  useResumeHandler({
    didBackground() {
      leftAt.current = getClockReading();
    },
    didForeground() {
      if (leftAt.current && getMsSince(leftAt.current) > MAX_BACKGROUND_MS) {
        forget();
      }
    },
  });
}
