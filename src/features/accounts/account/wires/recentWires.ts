/*
 * Covers the path of recent wires from the server to the screen. The fetch hook requests the wires
 * of one account and dispatches the reply to the store, and the selector later reads them back by
 * account, newest first. A separate hook tells whether the feature is on; fetching doesn't check
 * it.
 */
import { useCallback } from 'react';
import {
  createDeepEqualSelector,
  type LibraryState,
  paramsToQuery,
  useIsBusinessUser,
  useObjectMemo,
  useRequestWithFeedback,
  type WireRecord,
  wiresActions,
} from '@/library';
import { useFeature } from '@/store/featureStages';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** Businesses and other members have a switch each. */
export function useIsRecentWiresFeatureEnabled(): boolean {
  const isBusiness = useIsBusinessUser();
  return useFeature().featureEnabled(isBusiness ? 'recent_wires_business' : 'recent_wires_consumer');
}

type WiresReply = Parameters<typeof wiresActions.receive>[1];

/** Stores the wires that were lately sent from an account. */
export function useFetchRecentWires() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(
    (accountId: string) => {
      // The account's id goes into the query and also into the action, so the reply is stored for
      // the account it was requested for.
      sendRequest({
        action: { url: `wires?${paramsToQuery({ account_uuid: accountId })}`, options: { method: 'GET' } },
        onData: (reply: WiresReply) => {
          dispatch(wiresActions.receive(accountId, reply));
        },
      });
    },
    [dispatch, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/**
 * Compares the dates as text, so they must share one format and time zone to sort correctly. A
 * wire without a date counts as empty text and comes last.
 */
function compareNewestFirst({ created_at: one = '' }: WireRecord, { created_at: other = '' }: WireRecord): number {
  return one === other ? 0 : one > other ? -1 : 1;
}

/**
 * Filtering creates a new array, so the sort doesn't change the store.
 */
export const selectRecentWires = createDeepEqualSelector(
  [({ wires }: LibraryState) => wires.byId, (_state: LibraryState, accountId: string) => accountId],
  (byId, accountId) =>
    Object.values(byId)
      .filter(({ from_account }) => from_account === accountId)
      .sort(compareNewestFirst),
);
