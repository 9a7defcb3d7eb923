/*
 * Defines the flow for payments to one fixed friend: `from`, `amount` and `memo` vary, and POST
 * requests whose path starts with `m2m` count as payments.
 */
import { useReviewFriendPayment } from '@/features/payments/members/useReviewFriendPayment';
import { reviewedPayments } from './flows';
import { storm } from './storm';

storm('friends', {
  ...reviewedPayments,
  paths: ['m2m'],
  useFillIn() {
    const reviewPayment = useReviewFriendPayment();
    return ({ from, amount, memo }) => reviewPayment({ amount, memo, accountId: from, memberId: 'friend-bea' });
  },
});
