import { useStore } from 'react-redux';
import { getErrorResponse, utils } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { selectSessionId } from '@/store/slices/session';
import { fetchAccounts, verifyAccount } from '@/store/thunks';
import { SessionEndedError } from '@/store/thunks/sendSigned';
import { useThunkCallback } from '../useThunkCallback';

/** The reason for a refusal mustn't come much later than the refusal. */
const RECHECK_TIMEOUT_MS = 3000;

/** There are only a few attempts. After the last one the account is neither pending nor the member's to use. */
const VERIFIED_STATES = ['active', 'verified'];

/**
 * Sends the two small amounts, in dollars as they were typed, that prove an account elsewhere to be the member's. Unless the
 * answer tells how the account stands, the bank is asked for it: it may refuse what has been proved before, as on another
 * device. Rejects when nothing was proved.
 */
export function useVerifyAccount(accountId: string) {
  const store = useStore<RootState>();
  const verify = useThunkCallback(verifyAccount);
  const refresh = useThunkCallback(fetchAccounts);
  return async (...typed: (string | null | undefined)[]): Promise<void> => {
    const session = selectSessionId(store.getState());
    try {
      await verify(accountId, { amounts: typed.map((amount) => utils.zeroDecimalAmount(amount ?? '')) });
    } catch (error) {
      if (error instanceof SessionEndedError) {
        throw error;
      }
      const { status = 500 } = getErrorResponse(error) ?? {};
      await Promise.race([refresh(), ...(status < 500 ? [utils.delay(RECHECK_TIMEOUT_MS)(undefined)] : [])]);
      if (selectSessionId(store.getState()) !== session) {
        throw new SessionEndedError('The session ended before anybody knew how the account stands.', { cause: error });
      }
      const { state = '' } = selectAccount(store.getState(), accountId) ?? {};
      if (!VERIFIED_STATES.includes(state)) {
        throw error;
      }
    }
  };
}
