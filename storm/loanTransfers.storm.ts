/*
 * Transfers money to one fixed loan. The payment's own `to` and `isMonthly` are ignored, so the
 * frequency stays `ONCE` for every payment.
 */
import { useReviewLoanTransfer } from '@/features/loans/payment/useReviewLoanTransfer';
import { reviewedPayments } from './flows';
import { storm } from './storm';

const LOAN = 'ada-mortgage';

storm('loan transfers', {
  ...reviewedPayments,
  useFillIn() {
    const goToReview = useReviewLoanTransfer();
    return ({ from, amount, date, memo }) =>
      goToReview({ amount, date, memo, sourceAccountId: from, destinationAccountId: LOAN, frequency: 'ONCE' });
  },
});
