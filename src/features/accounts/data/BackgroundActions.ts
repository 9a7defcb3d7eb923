import { useEffect, useMemo } from 'react';
import { useFetchScheduledItems } from '@/features/scheduled';
import { useFetchPendingTransactions, useFetchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { entities, findFailedReply, useFetchAccount, useReferenceTo } from '@/library';
import { fetchHoldsForAccountIfNeeded } from '@/store/thunks/fetches';
import { useIsRecentWiresFeatureEnabled } from '../account/wires/useIsRecentWiresFeatureEnabled';
import accountBus, { AccountEvents } from './AccountEvents';
import { AccountLoading } from './AccountLoading';

interface BackgroundActionsProps {
  accountId: string;
  /** The bank knows no such account of this member. */
  onNotFound?: () => void;
}

/** Fetches what the account screen shows whenever its bus says so. */
export function BackgroundActions({ accountId, onNotFound }: BackgroundActionsProps) {
  const reportNotFound = useReferenceTo(onNotFound);
  const setLoading = AccountLoading.useSetLoading();
  // The requests keep their identity with this list.
  const accountIds = useMemo(() => [accountId], [accountId]);
  const { send: fetchAccount } = useFetchAccount();
  const { send: fetchSettled, loading } = useFetchSettledTransactions({ accountIds });
  const { send: fetchPending } = useFetchPendingTransactions({ accountIds });
  const fetchScheduledItems = useFetchScheduledItems();
  const fetchHolds = useThunkCallback(fetchHoldsForAccountIfNeeded);
  const { send: fetchWires } = entities.wires.useFetchRecentWires();
  const hasRecentWires = useIsRecentWiresFeatureEnabled();

  useEffect(() => setLoading({ fetchSettledTransactions: loading }), [setLoading, loading]);

  useEffect(
    () =>
      accountBus.subscribe(AccountEvents.REFRESH_HIGH_PRIORITY, () => {
        fetchAccount(accountId, {
          onError: (error) => {
            if (findFailedReply(error)?.status === 404) {
              reportNotFound.current?.();
            }
          },
        });
        fetchSettled();
        fetchPending();
      }),
    [accountId, fetchAccount, fetchSettled, fetchPending, reportNotFound],
  );

  useEffect(
    () =>
      accountBus.subscribe(AccountEvents.REFRESH_LOW_PRIORITY, () => {
        fetchScheduledItems();
        fetchHolds(accountId);
        if (hasRecentWires) {
          fetchWires(accountId);
        }
      }),
    [accountId, fetchScheduledItems, fetchHolds, hasRecentWires, fetchWires],
  );
  return null;
}
