import { useCallback, useRef } from 'react';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { announce } from '@/platform/announce';

/** The screen reader describes a new screen first, and would talk over the text. */
const ANNOUNCEMENT_DELAY_MS = 1500;

/** Gives a function that has a text spoken, once in the life of its screen. */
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
