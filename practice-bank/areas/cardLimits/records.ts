import type { Cents } from '@/library';

export interface CardLimits {
  atm_limit: Cents;
  pos_limit: Cents;
  has_atm_limit_increased_today: boolean;
  has_pos_limit_increased_today: boolean;
  can_user_request_limit_increase: boolean;
}

/** What each card may spend and withdraw a day. */
export function createCardLimits() {
  const limits = new Map<string, CardLimits>();
  return (cardId: string): CardLimits => {
    const known = limits.get(cardId) ?? {
      atm_limit: 50000,
      pos_limit: 250000,
      has_atm_limit_increased_today: false,
      has_pos_limit_increased_today: false,
      can_user_request_limit_increase: true,
    };
    limits.set(cardId, known);
    return known;
  };
}
