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

/** The member's cards, in the order of their ids. */
export function useCards(): CardRecord[] {
  return useSelector((state: RootState) => selectSortedCards(state));
}

/** A card that the bank no longer lists is none, even under an open screen. */
export function useCard(id: string): CardRecord | undefined {
  return useSelector((state: RootState) => selectCards(state)[id]);
}

/** "Debit card" when it has no name of its own. */
export function getCardName({ name, card_type }: CardRecord, t: Translate): string {
  return name || t(`card-name-${card_type}`, formatUtils.humanize(`${card_type ?? ''} card`));
}

/** Names the card of an id: "Everyday debit - 4417". */
export function useCardDisplayName(): (id: string) => string {
  const { t } = useL10n();
  const cards = useSelector(selectCards);
  return (id) => {
    const card = cards[id];
    return card ? [getCardName(card, t), card.last_four_digits].filter(Boolean).join(' - ') : '';
  };
}
