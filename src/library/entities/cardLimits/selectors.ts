/*
 * Reads card limits from the store. `selectCardLimitsByCardId` returns a selector for one card,
 * which gives undefined until limits are stored for it.
 */
import type { CardLimitsRecord, reducers } from './slice';

interface StateWithCardLimits {
  cardLimits: ReturnType<typeof reducers.cardLimits>;
}

export const getCardLimitsState = (state: StateWithCardLimits) => state.cardLimits;

export function selectCardLimitsByCardId(cardId: string) {
  return (state: StateWithCardLimits): CardLimitsRecord | undefined =>
    getCardLimitsState(state).entities[cardId]?.limits;
}
