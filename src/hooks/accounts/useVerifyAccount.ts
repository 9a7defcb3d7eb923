import { useStore } from 'react-redux';
import { getErrorResponse, utils } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { selectSessionId } from '@/store/slices/session';
import { fetchAccounts, verifyAccount } from '@/store/thunks';
import { SessionEndedError } from '@/store/thunks/sendSigned';
import { useThunkCallback } from '../useThunkCallback';

/** Maximum delay of an error message, while the state of the account is fetched. */
const RECHECK_TIMEOUT_MS = 3000;

/**
 * States of a verified account. The state of an unverified one isn't always "pending", for example after too many
 * attempts.
 */
const VERIFIED_STATES = ['active', 'verified'];

/**
 * Returns a function that verifies an external account with the amounts of its two micro-deposits, in dollars as typed.
 * After an error, the account is fetched, because it may already be verified, for example on another device. Rejects if
 * it is still unverified.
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
        throw new SessionEndedError('The session ended before the account was refetched.', { cause: error });
      }
      const { state = '' } = selectAccount(store.getState(), accountId) ?? {};
      if (!VERIFIED_STATES.includes(state)) {
        throw error;
      }
    }
  };
}
