import { useL10n } from '@/l10n';
import { useAccountValidation } from '@/ui/selectors';

/** Validates the account that pays the loan. A line of credit is a valid source account, but can't pay itself. */
export function useSourceAccountValidation(loanId: string) {
  const { t } = useL10n();
  const message = t('loan-payment-error-same-account', 'Choose a different account');
  return useAccountValidation().test('other', message, (id) => id !== loanId);
}
