import { useRef } from 'react';
import { countMsSince, type Moment, readMoment } from '@/library';
import { useResumeHandler } from '../useResumeHandler';

/** Long enough to fetch a password or a code from another application. */
const LONGEST_ERRAND_MS = 60_000;

/** Passwords and Social Security numbers don't wait in their fields for whoever brings the application back. */
export function useForgetSecrets(forget: () => void): void {
  const leftAt = useRef<Moment>(undefined);
  useResumeHandler({
    didBackground() {
      leftAt.current = readMoment();
    },
    didForeground() {
      if (leftAt.current && countMsSince(leftAt.current) > LONGEST_ERRAND_MS) {
        forget();
      }
    },
  });
}
