/*
 * Fetches the pending or the responded approval requests and stores them with the `receive`
 * action. The two exported hooks differ only in the endpoint and in the flag that tells the
 * reducer whether the list holds pending requests.
 */
import { useCallback } from 'react';
import { useObjectMemo } from '../../memo/useObjectMemo';
import type { RunProps } from '../../requests/sendOptions';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { useIsBusinessUser } from '../user/hooks';
import { API } from './api';
import { type ApprovalRequestsReply, dualApprovalsActions } from './slice';

/** `send` does nothing for consumers: only business users have approval requests. */
function useFetchDualApprovals(action: typeof API.fetchPendingDualApprovals, areAllPending: boolean) {
  const isBusinessUser = useIsBusinessUser();
  const {
    send: sendRequest,
    loading,
    status,
  } = useStoredRequest({
    action,
    // The flag must fit the endpoint: with true, the reducer may remove undecided requests that a
    // complete list lacks, and it keeps decisions already stored.
    store: (reply: ApprovalRequestsReply) => dualApprovalsActions.receive(reply, areAllPending),
  });
  // `send` changes when `isBusinessUser` does, so an effect that depends on it runs again once the
  // user turns out to be a business user.
  const send = useCallback(
    (callbacks?: RunProps<ApprovalRequestsReply>) => {
      if (isBusinessUser) {
        sendRequest(callbacks);
      }
    },
    [isBusinessUser, sendRequest],
  );
  return useObjectMemo({ send, loading, status });
}

export const useFetchUnsettledDualApprovals = () => useFetchDualApprovals(API.fetchPendingDualApprovals, true);
export const useFetchSettledDualApprovals = () => useFetchDualApprovals(API.fetchRespondedDualApprovals, false);
