import { useL10n } from '@/l10n';
import { useAccountValidation } from '@/ui/selectors';

/** What the account must be from which a loan is paid. A line of credit is a loan from which money can come as well. */
export function useSourceAccountValidation(loanId: string) {
  const { t } = useL10n();
  const message = t('loan-payment-error-same-account', 'Choose a different account');
  return useAccountValidation().test('other', message, (id) => id !== loanId);
}
