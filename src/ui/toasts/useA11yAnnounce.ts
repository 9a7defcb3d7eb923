import { useCallback, useRef } from 'react';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { announce } from '@/platform/announce';

/** Delays the announcement, because screen readers describe a new screen first and would interrupt it. */
const ANNOUNCEMENT_DELAY_MS = 1500;

/** Returns a function that announces a text to screen readers. Calls after the first announcement have no effect. */
export function useA11yAnnounce() {
  const { addSmartTimeout } = useSmartTimer();
  const hasSpoken = useRef(false);
  return useCallback(
    (text: string) => {
      if (hasSpoken.current) {
        return;
      }
      addSmartTimeout(() => {
        hasSpoken.current = true;
        announce(text);
      }, ANNOUNCEMENT_DELAY_MS);
    },
    [addSmartTimeout],
  );
}
