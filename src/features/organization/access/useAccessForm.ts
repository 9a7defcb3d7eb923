import { useState } from 'react';
import { useSelector } from 'react-redux';
import { MODEL_STR_NAMES, useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { selectOrgUser } from '../people/orgUsers';
import { type AccessChoices, buildRole, isRoleComplete } from './buildRole';
import { selectRoleByName } from './roles';
import { useAccountAccess } from './useAccountAccess';
import { useExternalAccounts } from './useExternalAccounts';
import { useLimits } from './useLimits';
import { FOR_ALL_ACCOUNTS, usePermissionOptions } from './usePermissionOptions';
import { useTicks } from './useTicks';

/** Which kinds of payments to other banks the organisation's collaborators can be allowed. */
function useOfferedPayments() {
  const { featureEnabled } = useFeature();
  const orgId = useSelector(selectCurrentOrg);
  const template = useSelector((state: RootState) => selectRoleByName(state, 'Collaborator', orgId));
  const isInTemplate = (model: string) => Boolean(template?.permissions?.some(({ model_str }) => model_str === model));
  return {
    /** Before that, a collaborator's rights aren't all shown, and saving would take them away. */
    areKnown: template !== null,
    transfers: featureEnabled('ach') && isInTemplate(MODEL_STR_NAMES.ACH_TRANSFER),
    wires: featureEnabled('wires') && isInTemplate(MODEL_STR_NAMES.WIRE_TRANSACTION),
    achPayments: featureEnabled('ach_payments'),
  };
}

/** Everything that is ticked and typed about what somebody may do. Without an id, somebody new is invited. */
export function useAccessForm(accessLevel: AccessChoices['accessLevel'], userId?: string) {
  const purpose = userId === undefined ? 'invite' : 'edit';
  const role = useSelector((state: RootState) => selectOrgUser(state, userId)?.role);
  const findHeld = (model: string) => role?.permissions?.filter(({ model_str }) => model_str === model) ?? [];
  const offered = useOfferedPayments();
  const accounts = useAccountAccess(userId);
  const permissions = useTicks(usePermissionOptions(accounts.allSelected, userId));
  const externalAccounts = useExternalAccounts(userId);
  const limits = useLimits(userId);
  const [hasWires, setHasWires] = useState(() => findHeld(MODEL_STR_NAMES.WIRE_TRANSACTION).length > 0);
  const [hasAchPayments, setHasAchPayments] = useState(() => findHeld(MODEL_STR_NAMES.ACH_PAYMENT).length > 0);

  // Nobody is given a right whose box isn't shown. Whoever has it already, and not only to look, keeps it.
  const keeps = (model: string) => findHeld(model).some(({ operation }) => operation !== 'read');
  const choices: AccessChoices = {
    accessLevel,
    accounts: accounts.accountOptions,
    hasAllAccounts: accounts.allSelected,
    permissions: permissions.rows,
    canTransferOut: externalAccounts.canTransferOut && (offered.transfers || keeps(MODEL_STR_NAMES.ACH_TRANSFER)),
    externalAccounts: externalAccounts.externalAccountOptions,
    canAddExternalAccounts: externalAccounts.canAdd,
    canSendWires: hasWires && (offered.wires || keeps(MODEL_STR_NAMES.WIRE_TRANSACTION)),
    canSendAchPayments: hasAchPayments && (offered.achPayments || keeps(MODEL_STR_NAMES.ACH_PAYMENT)),
    dailyLimits: {
      ach_push: limits.ach_push.amount,
      wire: limits.wire.amount,
      unverified_ach_push: limits.unverified_ach_push.amount,
    },
  };
  /** What is offered for all accounts only goes with them, and returns without its tick. */
  const forgetAllAccounts = () => permissions.tick(({ id, selected }) => selected && !FOR_ALL_ACCOUNTS.includes(id));

  return {
    choices,
    offered,
    limits,
    toggleAccount(id: string) {
      forgetAllAccounts();
      accounts.toggleAccount(id);
    },
    toggleAllAccounts() {
      forgetAllAccounts();
      accounts.toggleAllAccounts();
    },
    togglePermission: permissions.toggle,
    toggleTransfers() {
      externalAccounts.toggleTransfers();
      limits.ach_push.reset();
    },
    areExternalAccountsListed: externalAccounts.isListed,
    toggleExternalAccount: externalAccounts.toggleAccount,
    toggleAddingExternalAccounts: externalAccounts.toggleCanAdd,
    toggleWires() {
      setHasWires(!hasWires);
      limits.wire.reset();
    },
    toggleAchPayments() {
      setHasAchPayments(!hasAchPayments);
      limits.unverified_ach_push.reset();
    },
    isComplete: isRoleComplete(choices, purpose) && (accessLevel === 'Viewer' || offered.areKnown),
    buildRole: () => buildRole(choices, purpose, role?.limits),
  };
}

export type AccessFormState = ReturnType<typeof useAccessForm>;
