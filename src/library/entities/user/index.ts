export {
  useCurrentUserFullName,
  useFetchUser,
  useIsACHDualApprovalRequired,
  useIsBusinessUser,
  useIsDualApprovalRequired,
  useUser,
} from './hooks';
export {
  achDualApprovalRequired,
  businessPermissions,
  dualApprovalRequired,
  isBusinessUser,
  selectUser,
} from './selectors';
export { userActions } from './slice';
export {
  type AddressRecord,
  type PermissionGrant,
  type PhoneRecord,
  readAddress,
  readPermissionGrant,
  readUser,
  type UserRecord,
} from './user';
