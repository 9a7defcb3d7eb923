/*
 * Pays a loan from one fixed card, so only the amount of each payment reaches `goToReview`; its
 * account, date and memo are ignored.
 */
import { useReviewLoanPayment } from '@/features/loans/payment/useReviewLoanPayment';
import { reviewedPayments } from './flows';
import { storm } from './storm';

const LOAN = 'ada-mortgage';

storm('loan payments by card', {
  ...reviewedPayments,
  paths: ['users/member-ada/payment'],
  useFillIn() {
    const { goToReview } = useReviewLoanPayment();
    return ({ amount }) => goToReview({ amount, cardId: 'funding-ada-debit', destinationAccountId: LOAN });
  },
});
