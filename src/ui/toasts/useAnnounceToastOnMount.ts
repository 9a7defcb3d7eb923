import { type RefObject, useEffect } from 'react';
import { type HostInstance, Platform } from 'react-native';
import { announce } from '@/platform/announce';
import { focusScreenReader } from '@/platform/screenReaderFocus';

/** In a browser an alert speaks by itself, and taking the focus would interrupt whoever is typing. */
const isSpokenBySystem = Platform.OS === 'web';

/** Brings a screen reader to the toast, and speaks its message now and whenever it changes. */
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
