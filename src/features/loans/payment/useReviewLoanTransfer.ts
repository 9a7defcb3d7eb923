import { describeFirstDay, type ReviewProps, useReviewScreenHelpers } from '@/features/transfers';
import { useDisplayValues } from '@/hooks/displayValues';
import { API } from '@/hooks/scheduledTransfers/api';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { useL10n } from '@/l10n';
import { type Cents, modules, TransferSchedule } from '@/library';
import { useAccountName, useTranslatedFrequency } from '@/ui/selectors';

const NOTHING_SHOWN = { displaySourceAccount: '', displayFrequency: '', displayDate: '' };

interface LoanTransfer {
  amount: Cents;
  sourceAccountId: string;
  destinationAccountId: string;
  /** A key of `FREQUENCIES`. */
  frequency: string;
  /** 2024-03-05 */
  date: string;
  memo: string;
}

type ShownLoanTransfer = Pick<LoanTransfer, 'amount' | 'date' | 'memo'> &
  typeof NOTHING_SHOWN & { displayDestinationAccount: string };

/** Gives the function that describes such a payment for its review, in the member's language. */
function useBuildLoanTransferReview(): (transfer: ShownLoanTransfer) => ReviewProps {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  return (transfer) => {
    const isPlanned = !TransferSchedule.isImmediateOneTimeTransfer(transfer.displayFrequency, transfer.date);
    return {
      review: {
        title: t('loan-payment-title-review', 'Review your payment'),
        amount: transfer.amount,
        sections: [
          {
            rows: [
              [t('transfer-form-label-to', 'To'), transfer.displayDestinationAccount],
              [t('transfer-form-label-from', 'From'), transfer.displaySourceAccount],
              [t('transfer-form-label-frequency', 'Frequency'), translateFrequency(transfer.displayFrequency)],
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
        unknown: modules.transfers.describeUnknown('payment'),
      },
      logging: { eventName: 'pay_loan_by_transfer' },
    };
  };
}

/** The way from the form to its review. */
export function useReviewLoanTransfer(loanId: string) {
  const buildReview = useBuildLoanTransferReview();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { send: fetchScheduledTransfers } = useFetchScheduledTransfers();
  const { getDisplayValues, handleDisplayChange } = useDisplayValues(NOTHING_SHOWN);
  const displayDestinationAccount = useAccountName(loanId);

  const goToReview = (values: LoanTransfer) => {
    const transfer = { ...values, ...getDisplayValues(), displayDestinationAccount };
    goToReviewScreen({
      ...buildReview(transfer),
      runProps: { action: API.submit(transfer), onSuccess: () => fetchScheduledTransfers() },
    });
  };
  return { goToReview, handleDisplayChange };
}
