import { useEffect } from 'react';
import { Platform } from 'react-native';
import { announce } from '@/platform/announce';

/** Announces an error to the screen reader on iOS, which doesn't support `aria-live`. */
export function useAnnounceError(text: string | false | undefined): void {
  useEffect(() => {
    if (text && Platform.OS === 'ios') {
      announce(text);
    }
  }, [text]);
}
