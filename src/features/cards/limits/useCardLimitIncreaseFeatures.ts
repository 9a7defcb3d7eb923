import { useMemo } from 'react';
import { type Dollars, entities, useFeature } from '@/library';

const { CARD_LIMIT_TYPE, useCardLimits } = entities.cardLimitIncrease;

/** Returns which limits members can raise. If `limits` is set, excludes those that the card doesn't have. */
export function useCardLimitIncreaseFeatures(limits?: ReturnType<typeof useCardLimits>) {
  const { isMobileEnabled } = useFeature();
  const canIncreaseAtmLimit = isMobileEnabled('mobile_enable_card_atm_limit') && (!limits || Boolean(limits.atm_limit));
  const canIncreasePosLimit = isMobileEnabled('mobile_enable_card_pos_limit') && (!limits || Boolean(limits.pos_limit));
  // Memoised, because a new `limitsEnabled` list resets the form.
  return useMemo(() => {
    const limitsEnabled = [
      ...(canIncreaseAtmLimit ? [CARD_LIMIT_TYPE.ATM] : []),
      ...(canIncreasePosLimit ? [CARD_LIMIT_TYPE.POS] : []),
    ];
    return { limitsEnabled, canIncreaseAtmLimit, canIncreasePosLimit };
  }, [canIncreaseAtmLimit, canIncreasePosLimit]);
}

/** Returns the highest limits that members can request without contacting Support. */
export function useCardMaximumLimits(): { atm: Dollars; pos: Dollars } {
  const { card_max_request_limits } = useFeature().features;
  const { atm, pos } = (card_max_request_limits ?? {}) as { atm?: unknown; pos?: unknown };
  return { atm: Number(atm) || 0, pos: Number(pos) || 0 };
}
