import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { Dollars, PermissionGrant } from '@/library';
import type { JoinedUser } from '../people/orgUsers';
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
import { ACH_PAYMENTS_PERM, ACH_TRANSFER_PERM, WIRE_TRANSACTION_PERM } from './permissions';
import type { Grants } from './useGrantCheckboxes';

/** Returns the daily limits of a user. The default is the limit of the organisation. */
export function useLimits(grants: Grants, user?: JoinedUser | null) {
  const ach = findDailyLimit(useSelector(selectOrgACHLimits));
  const wire = findDailyLimit(useSelector(selectOrgWireLimits));
  const achPayments = findDailyLimit(useSelector(selectAchPaymentsLimits));
  const [typed, setTyped] = useState<Partial<Record<LimitKind, Dollars>>>({});

  const describe = (kind: LimitKind, permission: PermissionGrant, organizationLimit: Dollars, own?: Dollars) => {
    const isNew = grants.isNew(permission);
    const isTyped = typed[kind] !== undefined;
    const proposed = kind === 'ach_push' ? own || organizationLimit : organizationLimit || own;
    const standing = (isNew ? proposed : own) ?? organizationLimit;
    const amount = typed[kind] ?? standing;
    // An existing limit of 0 is valid, and still blocks the user's payments.
    const isMissing = amount === 0 && (isNew || own !== 0);
    const isTooHigh = organizationLimit > 0 && amount > organizationLimit;
    const isLimited = grants.mayUse(permission);
    return {
      isLimited,
      editable: !grants.isSaving,
      amount,
      /** Without an amount, restores the initial limit. */
      setAmount: (dollars?: Dollars) => setTyped({ ...typed, [kind]: dollars === standing ? undefined : dollars }),
      /** 0 if the organisation has no limit. */
      organizationLimit,
      isMissing,
      isTooHigh,
      /** True if the limit must be corrected. An existing limit that is too high stays valid until it is edited. */
      isWrong: isLimited && (isMissing || (isTooHigh && isTyped)),
      isTyped,
    };
  };
  return {
    ach_push: describe('ach_push', ACH_TRANSFER_PERM, ach, extractRoleACHLimit(user)),
    wire: describe('wire', WIRE_TRANSACTION_PERM, wire, extractRoleWireLimit(user)),
    unverified_ach_push: describe(
      'unverified_ach_push',
      ACH_PAYMENTS_PERM,
      achPayments,
      extractRoleACHPaymentsLimit(user),
    ),
  };
}

export type DailyLimit = ReturnType<typeof useLimits>[LimitKind];
