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
export { useAccountName, useNameAccount } from './accounts/useAccountField';
export { useAccountRule } from './accounts/useAccountRule';
export { SelectDate, useDescribeDay } from './date/SelectDate';
export { SelectDateContext, SelectDateProvider } from './date/SelectDateContext';
export { default as FloatingLabelSelector } from './fields/FloatingLabelSelector';
export { default as Memo } from './Memo';
export { SelectFrequency } from './SelectFrequency';
export { useChoiceRule } from './useChoiceRule';
export { useTranslatedFrequency } from './useTranslatedFrequency';
export { default as WireReasonSelector } from './WireReasonSelector';
