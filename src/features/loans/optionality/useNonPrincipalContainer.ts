/*
 * Turns the submitted values of a loan payment into an action and opens the review screen for it.
 * Immediate payments get the short review from `loanPayments`, while scheduled and recurring ones
 * get the review of ordinary transfers with messages about payments. The action isn't sent here,
 * but passed on in `runProps`.
 */
import { useBuildTransferReviewProps, useReviewScreenHelpers } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { type Cents, loanOptionality, modules } from '@/library';
import { days } from '@/ui/drawers';
import { useFormatDay, useGetAccountName } from '@/ui/selectors';
import { buildIOTPaymentScreen, createPayment, isImmediatePayment, type PaymentType } from './loanPayments';

interface PaymentValues {
  sourceAccountId: string;
  /** Amount entered by the member. Ignored for the payment type "amount-due". */
  amount: Cents;
  /** Key of `FREQUENCIES`, such as "ONCE". */
  frequency: string;
  /** Such as "2024-03-05". */
  date: string;
}

export function useNonPrincipalContainer(loanId: string, paymentType: PaymentType) {
  const { t } = useL10n();
  const buildTransferReview = useBuildTransferReviewProps();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { value: minimumPayment } = loanOptionality.useMinimumPayment(loanId);
  const nameAccount = useGetAccountName();
  const describeDay = useFormatDay();

  const onSubmit = (values: PaymentValues) => {
    // For "amount-due" the loan's minimum replaces the entered amount: with a minimum of 9900 and
    // an entered amount of 0, the payment is 9900.
    const payment = {
      ...values,
      destinationAccountId: loanId,
      amount: paymentType === 'amount-due' ? minimumPayment : values.amount,
      memo: '',
      paymentType,
    };
    // Built before the review screen opens, so that an immediate payment keeps one idempotency key
    // while it is reviewed.
    const runProps = { action: createPayment(payment) };
    // `createPayment` applies the same check to the same values, so the review matches the kind of
    // action.
    if (isImmediatePayment(payment)) {
      // Shows today instead of `payment.date`, because an immediate payment is made now.
      const shown = {
        ...payment,
        displaySourceAccount: nameAccount(payment.sourceAccountId),
        displayDestinationAccount: nameAccount(loanId),
        displayDate: describeDay(days.today()),
        buttonLabel: t('loan-payment-button', 'Make payment'),
      };
      goToReviewScreen({ ...buildIOTPaymentScreen(shown, t), runProps });
    } else {
      const buttonLabel = t('scheduled-or-recurring-payment-button', 'Make payment');
      // `messaging` has to follow the spread, or the messages for transfers would replace it.
      goToReviewScreen({
        ...buildTransferReview({ ...payment, buttonLabel }),
        messaging: {
          success: t('notify-loan-payment-success', 'Payment scheduled.'),
          error: t('transfer-toast-error', 'Transfer could not be sent'),
          unknown: modules.transfers.getUnknownOutcomeText(t, 'plannedPayment'),
        },
        runProps,
      });
    }
  };
  return { minimumPayment, onSubmit };
}
