/*
 * Fetches the signed-in member's payment methods, either all of them or one by its id, into the
 * same store slice. Both hooks take the user id from the store and put it in front of the caller's
 * arguments. Without a user, `send` rejects and no request is made.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { type Action, type RunProps, selectUser, useObjectMemo, useStoredRequest } from '@/library';
import { actions, type FundingReply } from '@/store/slices/funding';

const API = {
  fetchFundings: (userId: string): Action => ({ url: `users/${userId}/funding`, options: { method: 'GET' } }),
  // The id is encoded so that it stays one segment of the path: 'a/b' becomes 'a%2Fb'.
  fetchFunding: (userId: string, fundingId: string): Action => ({
    url: `users/${userId}/funding/${encodeURIComponent(fundingId)}`,
    options: { method: 'GET' },
  }),
};

export const selectUserId = (state: Parameters<typeof selectUser>[0]) => selectUser(state)?.id;

function rejectSignedOut(): Promise<never> {
  // The original promise is returned, not the result of `catch`, so a caller that awaits it still
  // gets the error.
  const refused = Promise.reject(new Error('Must be logged in'));
  // Avoids an unhandled rejection if the caller ignores the promise.
  refused.catch(() => {});
  return refused;
}

/** Fetches all payment methods that the member has registered. */
export function useListFundingMethods() {
  const userId = useSelector(selectUserId);
  // `sendAsync` is kept out of the returned state, because it expects the user id that `send`
  // fills in.
  const { sendAsync, ...state } = useStoredRequest({ action: API.fetchFundings, store: actions.receive });
  const send = useCallback(
    (callbacks?: RunProps<FundingReply>) => (userId ? sendAsync(userId, callbacks) : rejectSignedOut()),
    [userId, sendAsync],
  );
  return useObjectMemo({ ...state, send });
}

export function useFetchFundingMethod() {
  const userId = useSelector(selectUserId);
  const { sendAsync, ...state } = useStoredRequest({ action: API.fetchFunding, store: actions.receive });
  const send = useCallback(
    (fundingId: string, callbacks?: RunProps<FundingReply>) =>
      userId ? sendAsync(userId, fundingId, callbacks) : rejectSignedOut(),
    [userId, sendAsync],
  );
  return useObjectMemo({ ...state, send });
}
