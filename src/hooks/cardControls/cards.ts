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

/** Names the card of an id: "Everyday debit - 4417", or "Debit card - 2209" when it has no name of its own. */
export function useCardDisplayName(): (id: string) => string {
  const cards = useSelector(selectCards);
  return (id) => {
    const card = cards[id];
    return card ? `${card.name || `${formatUtils.humanize(card.card_type)} card`} - ${card.last_four_digits}` : '';
  };
}
