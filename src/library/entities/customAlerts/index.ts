export type { CustomAlertPayload } from './api';
export { useCreateCustomAlert, useDeleteCustomAlert, useGetCustomAlerts } from './hooks';
