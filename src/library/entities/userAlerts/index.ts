export type { AlertPartition, AlertPayload } from './api';
export {
  useChangeUserAlert,
  useCreateUserAlert,
  useDeleteUserAlert,
  useFetchAllUserAlerts,
  useGetUserAlert,
  useGetUserAlerts,
  useUpdateUserAlert,
  useUserAlert,
  useUserAlerts,
} from './hooks';
export { getUserAlertState, selectAllAlerts, selectUserAlert, selectUserAlertByKey } from './selectors';
export { actions, type UserAlertRecord, userAlertEntityAdapter } from './slice';
