import { useStore } from 'react-redux';
import { findFailedReply, utils } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { fetchAccounts, verifyAccount } from '@/store/thunks';
import { LateReplyError } from '@/store/thunks/sendSigned';
import { useThunkCallback } from '../useThunkCallback';

/**
 * Sends the two small amounts, in dollars as they were typed, that prove an account elsewhere to be the member's. Without an
 * answer that tells how the account stands, the bank is asked for it. Rejects when nothing was proved.
 */
export function useVerifyAccount(accountId: string) {
  const store = useStore<RootState>();
  const verify = useThunkCallback(verifyAccount);
  const refresh = useThunkCallback(fetchAccounts);
  return async (...typed: (string | null | undefined)[]): Promise<void> => {
    try {
      await verify(accountId, { amounts: typed.map((amount) => utils.zeroDecimalAmount(amount ?? '')) });
    } catch (error) {
      const { status = 500 } = findFailedReply(error) ?? {};
      if (status >= 500 && !(error instanceof LateReplyError)) {
        await refresh();
      }
      const { state = 'pending' } = selectAccount(store.getState(), accountId) ?? {};
      if (state === 'pending') {
        throw error;
      }
    }
  };
}
