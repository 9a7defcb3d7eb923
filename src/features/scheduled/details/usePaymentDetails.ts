/*
 * Prepares the read-only details of a bill payment: title, rows, the label of the delete button
 * and the function that opens the deletion drawer. The payment is read from the store by its id
 * and handed to `useDeleteScheduledItem`. Title and rows are then built from the item which that
 * hook returns, not from the store entry, so both describe the same payment.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { centsToDollars, formatNumber, formatUtils } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { getBillPaymentSchedule } from '@/store/selectors/getBillPaymentSchedule';
import { type BillPayment, selectPayment } from '@/store/slices/billPay';
import { useTranslatedFrequency } from '@/ui/selectors';
import { PaymentDrawer } from '../deletion/DeleteDrawers';
import { useDeleteScheduledItem } from '../deletion/useDeleteScheduledItem';
import { useBillPaymentTitle } from '../section/useBillPaymentTitle';
import type { Detail } from './BaseDetails';
import { useFormLabels } from './useFormLabels';

function usePaymentDetailLabels() {
  const { t } = useL10n();
  // Returns a function instead of finished texts, because they are needed for two payments: the
  // one on the screen and the one passed to the drawer's callback. Without a payment, the texts
  // for a single payment are used.
  return (payment?: BillPayment) =>
    payment && getBillPaymentSchedule(payment).isRecurring
      ? {
          screenTitle: t('transfer-title-recurring-bill-pay', 'Recurring bill pay'),
          deleteLabel: t('edit-transfer-button-delete-recurring-payment', 'Delete recurring bill pay'),
          title: t('edit-transfer-title-delete-recurring-payment', 'Delete your recurring bill pay transfer?'),
          description: t(
            'edit-transfer-description-delete-recurring-payment',
            'Are you sure you want to delete your recurring bill pay?',
          ),
        }
      : {
          screenTitle: t('transfer-title-scheduled-bill-pay', 'Scheduled bill pay'),
          deleteLabel: t('edit-transfer-button-delete-scheduled-payment', 'Delete scheduled bill pay'),
          title: t('edit-transfer-title-delete-scheduled-payment', 'Delete your scheduled bill pay transfer?'),
          description: t(
            'edit-transfer-description-delete-scheduled-payment',
            'Are you sure you want to delete your scheduled bill pay?',
          ),
        };
}

function usePaymentRows(payment: BillPayment | undefined): Detail[] {
  const labels = useFormLabels();
  const translateFrequency = useTranslatedFrequency();
  const source = useSelector((state: RootState) => selectAccount(state, payment?.from_account_id));
  const billPayName = useBillPaymentTitle(payment?.payee_id);
  // This check has to follow the hooks above, since React needs the same hooks in each render.
  // They therefore accept an undefined id.
  if (!payment) {
    return [];
  }
  const { frequency, isRecurring, nextDay: day } = getBillPaymentSchedule(payment);
  // The amount is stored in cents, so 9618 is shown as 96.18 dollars. A single payment without a
  // source name but with a day has three rows: payee, amount and transfer date. A recurring one
  // adds the frequency and labels its date as the next one.
  return [
    // Some institutions don't report the source account of bill payments.
    ...(source?.name ? [{ name: labels.from, value: source.name }] : []),
    { name: labels.to, value: billPayName },
    { name: labels.amount, value: formatNumber(centsToDollars(payment.amount ?? 0)) },
    ...(isRecurring ? [{ name: labels.frequency, value: translateFrequency(frequency) }] : []),
    ...(day
      ? [{ name: isRecurring ? labels.nextTransferDate : labels.transferDate, value: formatUtils.americanDate(day) }]
      : []),
  ];
}

export function usePaymentDetails(paymentId: string) {
  const stored = useSelector((state: RootState) => selectPayment(state, paymentId));
  const getLabels = usePaymentDetailLabels();
  const { item: payment, open: deleteTransfer } = useDeleteScheduledItem(stored, (shown) => {
    const { title, description } = getLabels(shown);
    const initialParams = { item: shown, description };
    return { routeName: 'PaymentDrawer', component: PaymentDrawer, title, initialParams };
  });
  const { screenTitle, deleteLabel } = getLabels(payment);
  return { details: usePaymentRows(payment), screenTitle, deleteLabel, deleteTransfer };
}
