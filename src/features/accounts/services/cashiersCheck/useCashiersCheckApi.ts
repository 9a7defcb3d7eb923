import { useRefreshAfterTransfer } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { type Cents, modules } from '@/library';
import { type OutcomeCallbacks, showPaymentOutcome } from '../showPaymentOutcome';

/** Asks the bank for a check, which it takes from the account, and tells the member how that ended. */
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
        // Also without an answer the check may stand among the transactions, where its member looks for it.
        refresh();
        showPaymentOutcome(ending, tellers);
      }
    },
  };
}
