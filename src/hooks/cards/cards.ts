import { useSelector } from 'react-redux';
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

/** "Everyday debit - 4417", or "Debit card - 2209" for a card without a name. */
export function getCardDisplayName({ name, card_type, last_four_digits }: CardRecord): string {
  return `${name || `${formatUtils.humanize(card_type)} card`} - ${last_four_digits}`;
}

/** Names the card of an id. One that isn't there has no name. */
export function useCardDisplayName(): (id: string) => string {
  const cards = useSelector(selectCards);
  return (id) => (cards[id] ? getCardDisplayName(cards[id]) : '');
}
