import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFetchIfMissing, useLastOutcome } from '@/hooks/useLastOutcome';
import { useStoredRequest } from '@/library';
import { receiveDeposits } from '@/store/older/actionCreators';
import { allDepositsByDate, hasMoreDeposits } from '@/store/older/selectors';
import { sendFetchError } from '@/store/thunks/sendFetchError';

const useFetchDeposits = () =>
  useStoredRequest({
    action: (offset: number) => ({ url: `deposits/?offset=${offset}`, options: { method: 'GET' } }),
    store: receiveDeposits,
    onError: (error) => sendFetchError('store.deposits', error),
    // The end of the list is reported once, maybe while an earlier page is still on its way.
    whileBusy: 'keepNewest',
  });

/** Whoever waits longer than that is told what for. */
const PATIENCE_MS = 1000;

function useIsSlow(loading: boolean): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!loading) {
      return undefined;
    }
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [loading]);
  return isLate;
}

/** The member's deposits, the latest first. Each visit asks for the newest, and the end of the list for older ones. */
export function useDeposits() {
  const deposits = useSelector(allDepositsByDate);
  const hasMore = useSelector(hasMoreDeposits);
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Each has its own: an older page that arrives doesn't make up for the newest.
  const { sendAsync, ...newest } = useFetchDeposits();
  const { send: fetchOlder } = useFetchDeposits();
  const { outcome, reload } = useFetchIfMissing(false, newest, 0);
  const isOld = useLastOutcome([newest]) === 'failed';
  const isLate = useIsSlow(newest.loading);

  const refresh = async () => {
    setIsRefreshing(true);
    await sendAsync(0).catch(() => {});
    setIsRefreshing(false);
  };
  const fetchMore = () => {
    if (hasMore) {
      fetchOlder(deposits.length);
    }
  };
  return {
    deposits,
    // That there were none before tells nobody what became of the one that they are looking for.
    outcome: deposits.length > 0 || isRefreshing ? 'answered' : outcome,
    /** The newest are missing, though there are others. */
    isOld,
    /** They are still on their way. */
    isLate: isLate && !isRefreshing,
    reload,
    isRefreshing,
    refresh,
    fetchMore,
  } as const;
}
