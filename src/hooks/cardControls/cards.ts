import { useSelector } from 'react-redux';
import { type Translate, useL10n } from '@/l10n';
import { createDeepEqualSelector, formatUtils } from '@/library';
import type { RootState } from '@/store/reducers';
import { type CardRecord, selectCards } from '@/store/slices/cardControls';

const selectSortedCards = createDeepEqualSelector([selectCards], (byId) =>
  Object.keys(byId)
    .sort()
    .flatMap((id) => byId[id] ?? []),
);

export function useCards(): CardRecord[] {
  return useSelector((state: RootState) => selectSortedCards(state));
}

/** Returns undefined once the bank no longer lists the card, which can happen while its screen is open. */
export function useCard(id: string): CardRecord | undefined {
  return useSelector((state: RootState) => selectCards(state)[id]);
}

/** Returns the card's name, or its type if it has no name: "Debit card". */
export function getCardName({ name, card_type }: CardRecord, t: Translate): string {
  return name || t(`card-name-${card_type}`, formatUtils.humanize(`${card_type ?? ''} card`));
}

/** Returns a function that formats a card's name and last digits: "Everyday debit - 4417". */
export function useCardDisplayName(): (id: string) => string {
  const { t } = useL10n();
  const cards = useSelector(selectCards);
  return (id) => {
    const card = cards[id];
    return card ? [getCardName(card, t), card.last_four_digits].filter(Boolean).join(' - ') : '';
  };
}
