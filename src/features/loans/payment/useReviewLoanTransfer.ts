/*
 * Prepares the review step for a loan payment by bank transfer. The exported hook returns a
 * function that turns a transfer into the rows, button and toasts of the review screen, then opens
 * that screen with an action that submits the same transfer. The wording depends on frequency and
 * date: a payment that goes out now is "sent", any other is "scheduled".
 */
import { type ReviewProps, useDescribeFirstDay, useReviewScreenHelpers } from '@/features/transfers';
import { API } from '@/hooks/scheduledTransfers/api';
import { useL10n } from '@/l10n';
import { type Cents, getFrequencyLabel, modules, TransferSchedule } from '@/library';
import { useGetAccountName, useTranslatedFrequency } from '@/ui/selectors';

interface LoanTransfer {
  amount: Cents;
  sourceAccountId: string;
  destinationAccountId: string;
  /** Key of `FREQUENCIES`, such as "ONCE". */
  frequency: string;
  /** Such as "2024-03-05". */
  date: string;
  memo: string;
}

/**
 * Hooks may run only during render, so they are all called here. The returned function calls none
 * itself and can therefore run in an event handler.
 */
function useBuildLoanTransferReview(): (transfer: LoanTransfer) => ReviewProps {
  const { t } = useL10n();
  const nameAccount = useGetAccountName();
  const translateFrequency = useTranslatedFrequency();
  const describeFirstDay = useDescribeFirstDay();
  return (transfer) => {
    // The transfer holds a key such as "ONCE". Both the check below and the frequency row work
    // with the label derived from it, not with the key.
    const frequency = getFrequencyLabel(transfer.frequency);
    // Whatever the check doesn't accept as an immediate one-time transfer counts as planned. The
    // same flag picks the success, error and unknown-outcome texts, so the three can't contradict
    // each other.
    const isPlanned = !TransferSchedule.isImmediateOneTimeTransfer(frequency, transfer.date);
    return {
      review: {
        title: t('loan-payment-title-review', 'Review your payment'),
        amount: transfer.amount,
        sections: [
          {
            rows: [
              [t('transfer-form-label-to', 'To'), nameAccount(transfer.destinationAccountId)],
              [t('transfer-form-label-from', 'From'), nameAccount(transfer.sourceAccountId)],
              [t('transfer-form-label-frequency', 'Frequency'), translateFrequency(frequency)],
              [t('transfer-form-label-date', 'Date'), describeFirstDay(transfer)],
              [t('transfer-form-label-memo', 'Memo'), transfer.memo],
            ],
          },
        ],
        buttonLabel: t('loan-payment-button', 'Make payment'),
      },
      messaging: {
        ...(isPlanned
          ? {
              success: t('loan-payment-scheduled-toast-success', 'Payment scheduled'),
              error: t('loan-payment-scheduled-toast-error', 'Payment could not be scheduled'),
            }
          : {
              success: t('loan-payment-toast-success', 'Payment sent'),
              error: t('loan-payment-toast-error', 'Payment could not be sent'),
            }),
        unknown: modules.transfers.getUnknownOutcomeText(t, isPlanned ? 'plannedPayment' : 'payment'),
      },
      logging: { eventName: 'pay_loan_by_transfer' },
    };
  };
}

/** Returns a function that opens the review screen for a loan payment from a bank account. */
export function useReviewLoanTransfer() {
  const buildReview = useBuildLoanTransferReview();
  const { goToReviewScreen } = useReviewScreenHelpers();
  return (transfer: LoanTransfer) =>
    goToReviewScreen({ ...buildReview(transfer), runProps: { action: API.submit(transfer) } });
}
