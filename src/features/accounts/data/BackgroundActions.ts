/*
 * Subscribes to `accountEventBus` and turns its events into requests, rendering nothing itself. A
 * high-priority event reloads the account with its settled and pending transactions; a
 * low-priority event reloads holds, scheduled items and, where enabled, recent wires. Progress and
 * failures go the other way: effects copy them through `setLoading` into `AccountLoading`, where
 * the list footer and the list header read them.
 */
import { useEffect, useMemo } from 'react';
import { useFetchScheduledItems } from '@/features/scheduled';
import { API } from '@/hooks/transactions/api';
import { useFetchPendingTransactions, useFetchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { entities, getErrorResponse, useFeature, useFetchAccount, useReferenceTo, useStoredRequest } from '@/library';
import { actions as accountHoldActions } from '@/store/slices/accountHolds';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import { useIsRecentWiresFeatureEnabled } from '../account/wires/useIsRecentWiresFeatureEnabled';
import accountEventBus, { AccountEvents } from './AccountEvents';
import { AccountLoading } from './AccountLoading';

type HoldsReply = Parameters<typeof accountHoldActions.receive>[1];

/**
 * An error without a status counts as 500, so a lost connection is still reported as a failure:
 * 403 gives true, while 500 or no status gives false.
 */
const isClientError = (error: unknown) => (getErrorResponse(error)?.status ?? 500) < 500;

interface BackgroundActionsProps {
  accountId: string;
  /** Called if the account can't be loaded. `isNotFound` is true if the member has no such account. */
  onMissing?: (isNotFound: boolean) => void;
}

/** Fetches the data of the account screen on each event of `accountEventBus`. */
export function BackgroundActions({ accountId, onMissing }: BackgroundActionsProps) {
  const reportMissing = useReferenceTo(onMissing);
  const setLoading = AccountLoading.useSetLoading();
  // Keeps the same array until the id changes, so that the request hooks don't get a new option on
  // every render.
  const accountIds = useMemo(() => [accountId], [accountId]);
  const { send: fetchAccount } = useFetchAccount();
  const settledRequest = useFetchSettledTransactions({ accountIds });
  const { send: fetchSettled, loading } = settledRequest;
  const pendingRequest = useFetchPendingTransactions({ accountIds });
  const { send: fetchPending } = pendingRequest;
  // Both hooks run on every render, before `includes` looks at their results, so the order of
  // hooks stays fixed. One failed request is enough.
  const haveFailed = [useLastOutcome([settledRequest]), useLastOutcome([pendingRequest])].includes('failed');
  const { send: fetchScheduledItems, requests: scheduledRequests } = useFetchScheduledItems();
  const { send: fetchHolds, ...holdsRequest } = useStoredRequest({
    action: API.fetchHolds,
    // The id comes from the arguments of `fetchHolds`, so a reply is stored under the account it
    // was requested for.
    store: (reply: HoldsReply, [id]) => accountHoldActions.receive(id, reply),
    onError: (error) => sendFetchError(`store.accountHolds.byAccount[${accountId}]`, error),
  });
  const { send: fetchWires, ...wiresRequest } = entities.wires.useFetchRecentWires();
  const hasRecentWires = useIsRecentWiresFeatureEnabled();
  // Client errors of bills and wires are ignored, because members without permission always receive them.
  const hasBills = useFeature().featureEnabled('bill_pay');
  // The order matters: the first request must be the one for transfers, whose errors always count.
  // The others are treated as bills and may be filtered out.
  const [transfersRequest, ...billRequests] = scheduledRequests;
  const otherRequests = [
    transfersRequest,
    ...billRequests.filter(({ error }) => hasBills && !isClientError(error)),
    holdsRequest,
    ...(hasRecentWires && !isClientError(wiresRequest.error) ? [wiresRequest] : []),
  ];
  const haveOthersFailed = useLastOutcome(otherRequests) === 'failed';

  useEffect(() => setLoading({ fetchSettledTransactions: loading }), [setLoading, loading]);
  useEffect(() => setLoading({ transactionsFailed: haveFailed }), [setLoading, haveFailed]);
  useEffect(() => setLoading({ otherItemsFailed: haveOthersFailed }), [setLoading, haveOthersFailed]);

  // The effect returns the result of `subscribe` as its cleanup, so the old subscription ends when
  // the account changes or the screen unmounts.
  useEffect(
    () =>
      accountEventBus.subscribe(AccountEvents.REFRESH_HIGH_PRIORITY, () => {
        // Every error is reported as missing, but only a 404 passes true. The ref supplies the
        // latest `onMissing` without making it a dependency that would renew the subscription.
        fetchAccount(accountId, {
          onError: (error) => reportMissing.current?.(getErrorResponse(error)?.status === 404),
        });
        fetchSettled();
        fetchPending();
      }),
    [accountId, fetchAccount, fetchSettled, fetchPending, reportMissing],
  );

  useEffect(
    () =>
      accountEventBus.subscribe(AccountEvents.REFRESH_LOW_PRIORITY, () => {
        fetchHolds(accountId);
        fetchScheduledItems();
        if (hasRecentWires) {
          fetchWires(accountId);
        }
      }),
    [accountId, fetchScheduledItems, fetchHolds, hasRecentWires, fetchWires],
  );
  return null;
}
