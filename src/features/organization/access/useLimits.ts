import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { Dollars } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectOrgUser } from '../people/orgUsers';
import {
  extractRoleACHLimit,
  extractRoleACHPaymentsLimit,
  extractRoleWireLimit,
  findDailyLimit,
  type LimitKind,
  selectAchPaymentsLimits,
  selectOrgACHLimits,
  selectOrgWireLimits,
} from './limits';

export interface DailyLimit {
  /** 0 while there is none. */
  amount: Dollars;
  setAmount(amount: Dollars): void;
  /** Proposes a limit anew, for somebody who is given the right or loses it. */
  reset(): void;
  /** 0 when the organisation has none. */
  organizationLimit: Dollars;
}

/** What somebody may send a day. At first it is what their role says, or else as much as the whole organisation may. */
export function useLimits(userId?: string): Record<LimitKind, DailyLimit> {
  const user = useSelector((state: RootState) => selectOrgUser(state, userId));
  const ach = findDailyLimit(useSelector(selectOrgACHLimits));
  const wire = findDailyLimit(useSelector(selectOrgWireLimits));
  const achPayments = findDailyLimit(useSelector(selectAchPaymentsLimits));
  const [amounts, setAmounts] = useState<Partial<Record<LimitKind, Dollars>>>({});

  const describe = (kind: LimitKind, own: Dollars, organizationLimit: Dollars, proposed: Dollars): DailyLimit => {
    const setAmount = (amount: Dollars) => setAmounts({ ...amounts, [kind]: amount });
    return {
      amount: amounts[kind] ?? (own || organizationLimit),
      setAmount,
      reset: () => setAmount(proposed),
      organizationLimit,
    };
  };
  const ownAch = extractRoleACHLimit(user);
  const ownWire = extractRoleWireLimit(user);
  const ownAchPayments = extractRoleACHPaymentsLimit(user);
  return {
    ach_push: describe('ach_push', ownAch, ach, ownAch || ach),
    wire: describe('wire', ownWire, wire, wire || ownWire),
    unverified_ach_push: describe('unverified_ach_push', ownAchPayments, achPayments, achPayments || ownAchPayments),
  };
}
