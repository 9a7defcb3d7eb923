/*
 * Pays a custom amount towards one loan. A POST request counts as a payment if its path starts
 * with either of the two prefixes.
 */
import { useNonPrincipalContainer } from '@/features/loans/optionality/useNonPrincipalContainer';
import { reviewedPayments } from './flows';
import { storm } from './storm';

storm('loan payments', {
  ...reviewedPayments,
  paths: ['internal_loan_payments/', 'transfers'],
  useFillIn() {
    const { onSubmit } = useNonPrincipalContainer('ada-mortgage', 'custom-amount');
    return ({ from, amount, date }) => onSubmit({ amount, date, sourceAccountId: from, frequency: 'ONCE' });
  },
});
