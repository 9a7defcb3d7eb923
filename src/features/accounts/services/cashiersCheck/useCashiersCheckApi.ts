import { useRefreshAfterTransfer } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { type Cents, modules } from '@/library';
import { type OutcomeCallbacks, showPaymentOutcome } from '../showPaymentOutcome';

/** Orders a cashier's check, which is paid from the account, and reports the outcome through the callbacks. */
export function useCashiersCheckApi(accountId: string, tellers: OutcomeCallbacks) {
  const { t } = useL10n();
  const { send } = modules.transfers.usePaymentRequest();
  const { refresh } = useRefreshAfterTransfer();
  return {
    async request(amount: Cents): Promise<void> {
      const texts = {
        success: t('account-service-toast-success-request-cashiers-check', "Cashier's check requested"),
        error: t('account-service-toast-error-request-cashiers-check', "Unable to request cashier's check"),
        unknown: t(
          'account-service-toast-unknown-request-cashiers-check',
          'Your check may have been requested. Please look at the account’s transactions before you ask again.',
        ),
        hidesReason: true,
      };
      const action = { url: `accounts/${accountId}/withdrawals`, options: { method: 'POST', payload: { amount } } };
      const ending = await send({ action, texts });
      if (ending) {
        // After a lost response, the refreshed transactions show whether the bank issued the check.
        refresh();
        showPaymentOutcome(ending, tellers);
      }
    },
  };
}
