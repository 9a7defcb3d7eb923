import { type RefObject, useEffect } from 'react';
import { type HostInstance, Platform } from 'react-native';
import { announce } from '@/platform/announce';
import { focusScreenReader } from '@/platform/screenReaderFocus';

/** Browsers announce alerts automatically, and moving the focus would interrupt a member who is typing. */
const isSpokenBySystem = Platform.OS === 'web';

/** Moves the screen reader focus to the toast, and announces the message on mount and after each change. */
export function useAnnounceToastOnMount(view: RefObject<HostInstance | null>, message: string): void {
  useEffect(() => {
    if (view.current && !isSpokenBySystem) {
      focusScreenReader(view.current);
    }
  }, [view]);

  useEffect(() => {
    if (!isSpokenBySystem) {
      announce(message);
    }
  }, [message]);
}
