import isEqual from 'fast-deep-equal';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ALL, MODEL_STR_NAMES, type PermissionGrant, useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import type { OrgRole } from '@/store/slices/orgRoleRecords';
import { getAccessLevel } from '../people/orgUsers';
import { type AccessOption, selectAccountOptions, selectExternalAccountOptions } from './accountOptions';
import { changeRights, FOR_ALL_ACCOUNTS, type RightsChanges } from './changeRights';
import { type Box, isAllowed, isOnlySeen } from './grants';
import type { LimitKind } from './limits';
import { selectRoleByName } from './roles';
import { useLimits } from './useLimits';
import { usePermissionOptions } from './usePermissionOptions';

const { ACCOUNT, ACH_PAYMENT, ACH_TRANSFER, EXTERNAL_ACCOUNT, WIRE_TRANSACTION } = MODEL_STR_NAMES;

/** Each way in which money leaves the bank has a limit. */
const PAYMENTS = { ach_push: ACH_TRANSFER, wire: WIRE_TRANSACTION, unverified_ach_push: ACH_PAYMENT } as const;
const KINDS = ['ach_push', 'wire', 'unverified_ach_push'] as const;

/** Which of them the organisation's collaborators can be allowed. */
function useOfferedPayments(): Record<LimitKind, boolean> {
  const { featureEnabled } = useFeature();
  const orgId = useSelector(selectCurrentOrg);
  const template = useSelector((state: RootState) => selectRoleByName(state, 'Collaborator', orgId));
  const isInTemplate = (model: string) => Boolean(template?.permissions?.some(({ model_str }) => model_str === model));
  return {
    ach_push: featureEnabled('ach') && isInTemplate(ACH_TRANSFER),
    wire: featureEnabled('wires') && isInTemplate(WIRE_TRANSACTION),
    unverified_ach_push: featureEnabled('ach_payments'),
  };
}

/** The order in which the bank is told what somebody new may do. */
function sortForInvitation(permissions: PermissionGrant[], accountIds: string[]): PermissionGrant[] {
  const whole: string[] = [ACCOUNT, ACH_TRANSFER, EXTERNAL_ACCOUNT, WIRE_TRANSACTION, ACH_PAYMENT];
  const rank = ({ model_str, uuid }: PermissionGrant) =>
    uuid === ALL ? accountIds.length + 1 + whole.indexOf(model_str) : accountIds.indexOf(uuid);
  return [...permissions].sort((one, other) => rank(one) - rank(other));
}

/**
 * What somebody may do, for an administrator to change. Each tick is read from the very role that is sent in the end. Without
 * a role, somebody new is invited.
 */
export function useAccessForm(accessLevel: RightsChanges['accessLevel'], role?: OrgRole) {
  const accountOptions = useSelector(selectAccountOptions);
  const externalOptions = useSelector(selectExternalAccountOptions);
  const offered = useOfferedPayments();
  const [ticks, setTicks] = useState<RightsChanges['ticks']>([]);
  const { startLimits, dailyLimits, limits, propose, forget } = useLimits(role?.limits);

  const listed = {
    [ACCOUNT]: accountOptions.map(({ id }) => id),
    [EXTERNAL_ACCOUNT]: externalOptions.map(({ id }) => id),
  };
  const held = role ?? { limits: startLimits };
  const untouched = changeRights(held, { accessLevel, ticks: [], dailyLimits: {} }, listed);
  const changed = changeRights(held, { accessLevel, ticks, dailyLimits }, listed);

  const isTicked = (model: string, id: string = ALL) => isAllowed(changed.permissions, { model, id });
  const isHeld = (box: Box) => isAllowed(untouched.permissions, box);
  const mark = (model: string, options: AccessOption[]) =>
    options.map((option) => ({ ...option, selected: isTicked(model, option.id) }));
  const listRights = (after: RightsChanges['ticks']) =>
    changeRights(held, { accessLevel, ticks: after, dailyLimits }, listed)
      .permissions.map(({ model_str, operation, uuid }) => [model_str, operation, uuid].join(' '))
      .sort();
  const tick = (isGiven: boolean, boxes: Box[], before = ticks) => {
    const next = [...before, ...boxes.map((box) => ({ ...box, isGiven }))];
    // What was undone is no change. Kept, it would undo what somebody else changes before this is saved.
    const undone = before.filter((each) => !boxes.some(({ model, id }) => each.model === model && each.id === id));
    setTicks(isEqual(listRights(undone), listRights(next)) ? undone : next);
  };
  const toggle = (model: string, id: string = ALL) => tick(!isTicked(model, id), [{ model, id }]);

  const externalAccounts = mark(EXTERNAL_ACCOUNT, externalOptions);
  const canTransferOut = isTicked(ACH_TRANSFER);
  const isTransferTouched = ticks.some(({ model }) => model === ACH_TRANSFER);
  const hadExternalAccount = listed[EXTERNAL_ACCOUNT].some((id) => isHeld({ model: EXTERNAL_ACCOUNT, id }));
  // What is only there for all accounts leaves the form with them, and returns without the tick that it was given.
  const lasting = ticks.filter(({ model, isGiven }) => !isGiven || !FOR_ALL_ACCOUNTS.includes(model));

  const isLimitWrong = (kind: LimitKind) => {
    const { isMissing, isTooHigh } = limits[kind];
    // An invitation may leave out the limit while there is no account at another bank to send money to.
    const needsNone = !role && kind === 'ach_push' && externalAccounts.length === 0;
    return offered[kind] && isTicked(PAYMENTS[kind]) && (isTooHigh || (isMissing && !needsNone));
  };
  const hasAccount = changed.permissions.some(({ model_str }) => [ACCOUNT, ALL].includes(model_str));

  return {
    accessLevel,
    offered,
    limits,
    isTicked,
    toggle,
    accounts: mark(ACCOUNT, accountOptions),
    isOnlySeen: (id: string) => isOnlySeen(changed.permissions, { model: ACCOUNT, id }),
    toggleAccount: (id: string) => tick(!isTicked(ACCOUNT, id), [{ model: ACCOUNT, id }], lasting),
    /** The accounts of today stay ticked when those of the future are taken back. */
    toggleAllAccounts() {
      const others = listed[ACCOUNT].filter((id) => !isTicked(ACCOUNT, id));
      const boxes = [...others, ALL].map((id) => ({ model: ACCOUNT, id }));
      tick(!isTicked(ACCOUNT), boxes, lasting);
    },
    permissions: usePermissionOptions(isTicked(ACCOUNT), !role).map((option) => ({
      ...option,
      selected: isTicked(option.id),
    })),
    externalAccounts,
    /** Somebody may use accounts at other banks without sending money there. */
    areExternalAccountsListed: canTransferOut || (hadExternalAccount && !isTransferTouched),
    /** Only who may use every external account there is may add others. */
    isAddingExternalAccountsOffered:
      externalAccounts.every(({ selected }) => selected) &&
      (externalAccounts.length > 0 || canTransferOut || isHeld({ model: EXTERNAL_ACCOUNT, id: ALL })),
    togglePayments(kind: LimitKind) {
      const box = { model: PAYMENTS[kind], id: ALL };
      const isGiven = !isTicked(box.model);
      // Whoever loses external transfers and is given them again starts without any account.
      const lost = kind === 'ach_push' && !isGiven ? [...listed[EXTERNAL_ACCOUNT], ALL] : [];
      tick(isGiven, [box, ...lost.map((id) => ({ model: EXTERNAL_ACCOUNT, id }))]);
      if (isGiven && !isHeld(box)) {
        propose(kind);
      } else {
        forget(kind);
      }
    },
    isComplete: hasAccount && (accessLevel === 'Viewer' || !KINDS.some(isLimitWrong)),
    isChanged: accessLevel !== getAccessLevel({ role }) || !isEqual(changed, untouched),
    /** What somebody may do from now on. */
    role: role
      ? changed
      : { ...changed, permissions: sortForInvitation(changed.permissions, Object.values(listed).flat()) },
  };
}

export type AccessFormState = ReturnType<typeof useAccessForm>;
