/*
 * Fills in transfers between two accounts through `useTransferContainer`, then reviews them on the
 * app's own `TransferReview` screen. Each transfer is made once and dated today, whatever date or
 * monthly flag the payment carries.
 */
import { useTransferContainer } from '@/features/transfers/olderTransfer/useTransferContainer';
import { TransferReview } from '@/features/transfers/review/TransferReview';
import { days } from '@/ui/drawers';
import type { Payment } from './phone';
import { storm } from './storm';

function useFillIn() {
  const { review } = useTransferContainer();
  // The account ids also serve as the displayed account names.
  return ({ from, to, amount, memo }: Payment) =>
    review({
      amount,
      sourceAccountId: from,
      destinationAccountId: to,
      memo,
      frequency: 'ONCE',
      date: days.today(),
      displaySourceAccount: from,
      displayDestinationAccount: to,
      displayFrequency: 'Once',
      displayDate: 'Today',
    });
}

storm('older transfers', { useFillIn, reviewRoute: 'TransferReview', Review: TransferReview });
