/*
 * Keeps the limits of each card in memory, one entry per day. The first lookup on a day stores the
 * defaults, and later lookups return that same object, so a caller raises a limit by changing the
 * object in place.
 */
import type { Cents } from '@/library';
import type { Bank } from '../../bank.ts';
import { formatDay } from '../../server/clock.ts';

export interface CardLimits {
  atm_limit: Cents;
  pos_limit: Cents;
  has_atm_limit_increased_today: boolean;
  has_pos_limit_increased_today: boolean;
  can_user_request_limit_increase: boolean;
}

/** Returns a function that finds today's limits of a card. Increases end at midnight. */
export function createCardLimits(bank: Bank) {
  const limits = new Map<string, CardLimits>();
  return (cardId: string): CardLimits => {
    // The day is part of the key, so a new day finds no entry and starts from the defaults.
    const key = `${cardId} ${formatDay(bank.clock.now())}`;
    const known = limits.get(key) ?? {
      atm_limit: 50000,
      pos_limit: 250000,
      has_atm_limit_increased_today: false,
      has_pos_limit_increased_today: false,
      can_user_request_limit_increase: true,
    };
    limits.set(key, known);
    return known;
  };
}
