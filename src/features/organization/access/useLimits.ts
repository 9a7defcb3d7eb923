import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { Dollars } from '@/library';
import type { RoleLimits } from '@/store/slices/orgRoleRecords';
import type { RightsChanges } from './changeRights';
import {
  findDailyLimit,
  type LimitKind,
  selectAchPaymentsLimits,
  selectOrgACHLimits,
  selectOrgWireLimits,
} from './limits';

export interface DailyLimit {
  /** Nothing while there is none. A limit of 0 is one, too. */
  amount?: Dollars;
  setAmount(amount: Dollars): void;
  /** 0 when the organisation has none. */
  organizationLimit: Dollars;
  isTooHigh: boolean;
  /** Whoever is given the right needs a limit. */
  isMissing: boolean;
}

/** What somebody may send a day: what their role says, or else as much as the whole organisation may. */
export function useLimits(held: RoleLimits = {}) {
  const organizationLimits: Record<LimitKind, Dollars> = {
    ach_push: findDailyLimit(useSelector(selectOrgACHLimits)),
    wire: findDailyLimit(useSelector(selectOrgWireLimits)),
    unverified_ach_push: findDailyLimit(useSelector(selectAchPaymentsLimits)),
  };
  const [dailyLimits, setDailyLimits] = useState<RightsChanges['dailyLimits']>({});

  const describe = (kind: LimitKind): DailyLimit => {
    const organizationLimit = organizationLimits[kind];
    const chosen = dailyLimits[kind];
    const amount = chosen === undefined ? (held[kind]?.[1] ?? (organizationLimit || undefined)) : chosen || undefined;
    return {
      amount,
      setAmount: (typed) => setDailyLimits({ ...dailyLimits, [kind]: typed }),
      organizationLimit,
      isTooHigh: organizationLimit > 0 && (amount ?? 0) > organizationLimit,
      isMissing: chosen === 0,
    };
  };
  return {
    /** What somebody new may send at first. */
    startLimits: Object.fromEntries(Object.entries(organizationLimits).map(([kind, amount]) => [kind, { 1: amount }])),
    /** What was typed or proposed. */
    dailyLimits,
    limits: {
      ach_push: describe('ach_push'),
      wire: describe('wire'),
      unverified_ach_push: describe('unverified_ach_push'),
    },
    /** Proposes a limit to whoever is given the right to send money. */
    propose(kind: LimitKind) {
      const own = held[kind]?.[1] ?? 0;
      const organizationLimit = organizationLimits[kind];
      const proposed = kind === 'ach_push' ? own || organizationLimit : organizationLimit || own;
      setDailyLimits({ ...dailyLimits, [kind]: proposed });
    },
    /** Whoever keeps the right or loses it keeps their limit. */
    forget: (kind: LimitKind) => setDailyLimits({ ...dailyLimits, [kind]: undefined }),
  };
}
