export type { CustomAlertPayload } from './api';
export { type CustomAlertRecord, useCreateCustomAlert, useDeleteCustomAlert, useGetCustomAlerts } from './hooks';
