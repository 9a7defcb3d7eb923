/*
 * Opens the review screen for a payment that goes to the principal of a loan. There is no
 * frequency or date to choose: the payment is immediate, and the review shows today's date.
 */
import { useReviewScreenHelpers } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { type Cents, formatUtils } from '@/library';
import { days } from '@/ui/drawers';
import { useGetAccountName } from '@/ui/selectors';
import { buildIOTPaymentScreen, createImmediatePayment } from './loanPayments';

export function usePrincipalContainer(loanId: string) {
  const { t } = useL10n();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const nameAccount = useGetAccountName();

  const onSubmit = (values: { sourceAccountId: string; amount: Cents }) => {
    // `as const` keeps "principal" from widening to string, which `PaymentType` wouldn't accept.
    // The value selects both the title of the review and the `payment_type` of the request.
    const payment = { ...values, destinationAccountId: loanId, paymentType: 'principal' } as const;
    goToReviewScreen({
      ...buildIOTPaymentScreen(
        {
          ...payment,
          displaySourceAccount: nameAccount(values.sourceAccountId),
          displayDestinationAccount: nameAccount(loanId),
          displayDate: formatUtils.americanDate(days.today()),
          buttonLabel: t('loan-payment-button', 'Make payment'),
        },
        t,
      ),
      runProps: { action: createImmediatePayment(payment) },
    });
  };
  return onSubmit;
}
