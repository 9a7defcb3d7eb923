export { DrawerEvents } from '@/ui/drawers';
export {
  SelectBillPaySourceAccount,
  SelectDepositDestinationAccount,
  SelectLoanDestinationAccount,
} from './accounts/paymentAccounts';
export {
  SelectInternalSourceAccount,
  SelectTransferDestinationAccount,
  SelectTransferSourceAccount,
} from './accounts/transferAccounts';
export { useAccountName, useGetAccountName } from './accounts/useAccountField';
export { useAccountValidation } from './accounts/useAccountValidation';
export { SelectDate, useFormatDay } from './date/SelectDate';
export { SelectDateContext, SelectDateProvider } from './date/SelectDateContext';
export { default as FloatingLabelSelector } from './fields/FloatingLabelSelector';
export { default as Memo } from './Memo';
export { SelectFrequency } from './SelectFrequency';
export { useExistingChoiceValidation } from './useExistingChoiceValidation';
export { useTranslatedFrequency } from './useTranslatedFrequency';
export { default as WireReasonSelector } from './WireReasonSelector';
