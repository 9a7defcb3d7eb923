import { useEffect } from 'react';
import { Platform } from 'react-native';
import { announce } from '@/platform/announce';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';

/** Speaks what goes wrong while the member is on the screen. iPhones know no `aria-live`, which does so everywhere else. */
export function useSpokenError(error: string | false | undefined): void {
  const translateSentence = useTranslatedSentence();
  const text = error ? translateSentence(error) : '';
  useEffect(() => {
    if (text && Platform.OS === 'ios') {
      announce(text);
    }
  }, [text]);
}
