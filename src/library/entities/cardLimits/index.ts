export { useCardLimits, useGetCardLimits, useUpdateCardLimits } from './hooks';
export { CARD_LIMIT_TYPE, type CardLimitType } from './limitTypes';
export { getCardLimitsState, selectCardLimitsByCardId } from './selectors';
export { actions, type CardLimitsRecord } from './slice';
