/*
 * Runs the storm with the form and the review component of new transfers. The payment reaches the
 * review through the form, not through route parameters.
 */
import { TransferReview } from '@/features/transfers/newTransfer/review/TransferReview';
import { useTransferFundsContainer } from '@/features/transfers/newTransfer/useTransferFundsContainer';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { modules } from '@/library';
import { days } from '@/ui/drawers';
import type { Payment } from './phone';
import { storm } from './storm';

function useFillIn() {
  const { form, reset } = useTransferFundsContainer();
  const { navigate } = useNavigate();
  return async ({ from, to, amount, memo }: Payment) => {
    reset();
    const timing = { date: days.today(), frequency: 'ONCE' };
    // Later keys win: the initial values come first, then the payment, then the timing. The date
    // is read for each payment, since midnight can pass during a storm.
    await form.setValues({ ...modules.transfers.initialValues, fromAccount: from, toAccount: to, amount, memo, ...timing });
    navigate('TransferFundsReview');
  };
}

storm('new transfers', { useFillIn, reviewRoute: 'TransferFundsReview', Review: TransferReview });
