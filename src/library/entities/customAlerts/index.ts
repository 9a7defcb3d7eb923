export { type CustomAlertPayload, customAlertAPI } from './api';
export { useCreateCustomAlert, useDeleteCustomAlert, useGetCustomAlerts } from './hooks';
