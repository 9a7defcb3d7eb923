import { useRef } from 'react';
import { type ClockReading, getClockReading, getMsSince } from '@/library';
import { useResumeHandler } from '../useResumeHandler';

/** Long enough to fetch a password or a code from another application. */
const MAX_BACKGROUND_MS = 60_000;

/** Passwords and Social Security numbers don't wait in their fields for whoever brings the application back. */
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
