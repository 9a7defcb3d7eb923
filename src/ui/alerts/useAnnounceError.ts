import { useEffect } from 'react';
import { Platform } from 'react-native';
import { announce } from '@/platform/announce';

/**
 * Speaks what goes wrong while the member is on the screen, in the words that stand there. iPhones know no `aria-live`, which
 * does so everywhere else.
 */
export function useAnnounceError(text: string | false | undefined): void {
  useEffect(() => {
    if (text && Platform.OS === 'ios') {
      announce(text);
    }
  }, [text]);
}
