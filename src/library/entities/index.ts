export { createDeepEqualSelector } from '../memo/createDeepEqualSelector';
export * from './accounts';
export * as accounts from './accounts';
export { accountSortingActions, accountsActions } from './accounts/slice';
export { DEFAULT_STATE } from './defaultState';
export { dualApprovalsActions } from './dualApprovals/slice';
export { selectEndToEndTest, selectGAFeatures } from './features/selectors';
export { endToEndTestActions } from './features/slice';
export * as institution from './institution';
export { useFetchInstitution, useInstitution, useInstitutionHelpers, useVAFItems } from './institution/hooks';
export { selectInstitution } from './institution/selectors';
export * as limits from './limits';
export { hasNoPaymentDetails, isAchRecipient, isWireRecipient } from './recipients/slice';
export { reducers, setupStore } from './store';
export * as utils from './storeAccess';
export * as transfers from './transfers';
export { useCurrentUserFullName, useFetchUser, useIsBusinessUser, useUser } from './user/hooks';
export {
  achDualApprovalRequired,
  businessPermissions,
  dualApprovalRequired,
  isBusinessUser,
  selectUser,
} from './user/selectors';
export { userActions } from './user/slice';
export { wiresActions } from './wires/slice';
