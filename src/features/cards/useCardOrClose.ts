import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useCard } from '@/hooks/cardControls/cards';
import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { useReferenceTo } from '@/library';
import type { CardRecord } from '@/store/slices/cardControls';

/**
 * Returns a screen's card. If the bank stops listing the card, such as after a replacement, the screen closes and shows
 * the last known record until then.
 */
export function useCardOrClose(id: string): CardRecord | undefined {
  const card = useCard(id);
  const [latest, setLatest] = useState(card);
  if (card && card !== latest) {
    setLatest(card);
  }
  const isGone = !card && latest !== undefined;
  const goBack = useReferenceTo(useGoBackIfFocused());
  useFocusEffect(
    useCallback(() => {
      if (isGone) {
        goBack.current();
      }
    }, [isGone, goBack]),
  );
  return card ?? latest;
}
