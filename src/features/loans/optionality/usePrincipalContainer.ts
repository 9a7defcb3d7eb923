import { useReviewScreenHelpers } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { type Cents, formatUtils } from '@/library';
import { days } from '@/ui/drawers';
import { useNameAccount } from '@/ui/selectors';
import { buildIOTPaymentScreen, payAtOnce } from './loanPayments';

export function usePrincipalContainer(loanId: string) {
  const { t } = useL10n();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const nameAccount = useNameAccount();

  const onSubmit = (values: { sourceAccountId: string; amount: Cents }) => {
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
      runProps: { action: payAtOnce(payment) },
    });
  };
  return onSubmit;
}
