export {
  ALERT_CONFIGURATIONS,
  ALERT_SECTIONS,
  type AlertFieldConfiguration,
  type AlertValues,
  type DeliveryChannel,
  type DeliveryChannelType,
  DUE_DATE_OPTIONS,
  getAlertPartitionFromAlertKey,
  LOAN_ACCOUNTS,
  MOBILE_DELIVERY_CHANNELS,
  WEB_DELIVERY_CHANNELS,
} from './configurations';
export { useAlertFormFromKey } from './forms';
export {
  bootstrap,
  useAlert,
  useAlertErrors,
  useDisableDeliveryChannels,
  usePopulateAlertInitialValues,
  useSetAlertDefaults,
  useSetUserAlertValues,
  useToggleAlert,
  useUpdateAlertOnChange,
  useUserAlertsForm,
} from './hooks';
export {
  type AlertSectionEntry,
  type AlertSectionItem,
  useAlertConfiguration,
  useAlertDeliveryChannels,
  useAlertSections,
  useHasAlertableAccount,
  useHasLoanAccount,
  useTranslatedAlert,
  useTranslatedAlerts,
  useTranslatedDueDateOptions,
} from './texts';
