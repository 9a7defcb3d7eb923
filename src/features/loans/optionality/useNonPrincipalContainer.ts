import { useBuildTransferReviewProps, useRefreshAfterTransfer, useReviewScreenHelpers } from '@/features/transfers';
import { useDisplayValues } from '@/hooks/displayValues';
import { useL10n } from '@/l10n';
import { type Cents, loanOptionality, modules, TransferSchedule } from '@/library';
import { useAccountName } from '@/ui/selectors';
import { buildIOTPaymentScreen, type PaymentType, payOnItsDay } from './loanPayments';

interface PaymentValues {
  sourceAccountId: string;
  /** What the member typed, if they chose it themselves. */
  amount: Cents;
  /** A key of `FREQUENCIES`. */
  frequency: string;
  /** 2024-03-05 */
  date: string;
}

export function useNonPrincipalContainer(loanId: string, paymentType: PaymentType) {
  const { t } = useL10n();
  const buildTransferReview = useBuildTransferReviewProps();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { refresh } = useRefreshAfterTransfer();
  const { value: minimumPayment } = loanOptionality.useMinimumPayment(loanId);
  const { getDisplayValues, handleDisplayChange } = useDisplayValues({
    displaySourceAccount: '',
    displayFrequency: '',
    displayDate: '',
  });
  const displayDestinationAccount = useAccountName(loanId);

  const onSubmit = ({ sourceAccountId, date, amount }: PaymentValues) => {
    const payment = {
      ...getDisplayValues(),
      displayDestinationAccount,
      sourceAccountId,
      destinationAccountId: loanId,
      amount: paymentType === 'amount-due' ? minimumPayment : amount,
      date,
      memo: '',
      paymentType,
    };
    const runProps = { action: payOnItsDay(payment), onSuccess: refresh };
    if (TransferSchedule.isImmediateOneTimeTransfer(payment.displayFrequency, date)) {
      const buttonLabel = t('loan-payment-button', 'Make payment');
      goToReviewScreen({ ...buildIOTPaymentScreen({ ...payment, buttonLabel }, t), runProps });
    } else {
      const buttonLabel = t('scheduled-or-recurring-payment-button', 'Make payment');
      goToReviewScreen({
        ...buildTransferReview({ ...payment, buttonLabel }),
        messaging: {
          success: t('notify-loan-payment-success', 'Payment scheduled.'),
          error: t('transfer-toast-error', 'Transfer could not be sent'),
          unknown: modules.transfers.describeUnknown('payment'),
        },
        runProps,
      });
    }
  };
  return { minimumPayment, onSubmit, handleDisplayChange };
}
