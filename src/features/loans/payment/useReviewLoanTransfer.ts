import { describeFirstDay, type ReviewProps, useReviewScreenHelpers } from '@/features/transfers';
import { useDisplayValues } from '@/hooks/displayValues';
import { API } from '@/hooks/scheduledTransfers/api';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { type Cents, modules, TransferSchedule } from '@/library';
import { useAccountName } from '@/ui/selectors';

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

export function buildLoanTransferReviewScreen(transfer: ShownLoanTransfer): ReviewProps {
  const isPlanned = !TransferSchedule.isImmediateOneTimeTransfer(transfer.displayFrequency, transfer.date);
  return {
    review: {
      title: 'Review your payment',
      amount: transfer.amount,
      sections: [
        {
          rows: [
            ['To', transfer.displayDestinationAccount],
            ['From', transfer.displaySourceAccount],
            ['Frequency', transfer.displayFrequency],
            ['Date', describeFirstDay(transfer)],
            ['Memo', transfer.memo],
          ],
        },
      ],
      buttonLabel: 'Make payment',
    },
    messaging: {
      success: isPlanned ? 'Payment scheduled' : 'Payment sent',
      error: isPlanned ? 'Payment could not be scheduled' : 'Payment could not be sent',
      unknown: modules.transfers.describeUnknown('payment'),
    },
    logging: { eventName: 'pay_loan_by_transfer' },
  };
}

/** The way from the form to its review. */
export function useReviewLoanTransfer(loanId: string) {
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { send: fetchScheduledTransfers } = useFetchScheduledTransfers();
  const { getDisplayValues, handleDisplayChange } = useDisplayValues(NOTHING_SHOWN);
  const displayDestinationAccount = useAccountName(loanId);

  const goToReview = (values: LoanTransfer) => {
    const transfer = { ...values, ...getDisplayValues(), displayDestinationAccount };
    goToReviewScreen({
      ...buildLoanTransferReviewScreen(transfer),
      runProps: { action: API.submit(transfer), onSuccess: () => fetchScheduledTransfers() },
    });
  };
  return { goToReview, handleDisplayChange };
}
