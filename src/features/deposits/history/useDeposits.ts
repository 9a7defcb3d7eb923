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
    // The list reports its end only once, so a page requested while another is loading must be fetched afterwards.
    whileBusy: 'keepNewest',
  });

/** Loading time until a placeholder for the newest deposits appears. */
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

/** Returns the stored deposits, latest first. Fetches new ones on mount, and older ones at the end of the list. */
export function useDeposits() {
  const deposits = useSelector(allDepositsByDate);
  const hasMore = useSelector(hasMoreDeposits);
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Separate requests, so that a page of older deposits doesn't clear the error of the newest page.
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
    // Stored deposits are shown immediately, but the empty state only after a response.
    outcome: deposits.length > 0 || isRefreshing ? 'answered' : outcome,
    /** True if the newest deposits couldn't be loaded. */
    isOld,
    /** True if the newest deposits are loading slowly. */
    isLate: isLate && !isRefreshing,
    reload,
    isRefreshing,
    refresh,
    fetchMore,
  } as const;
}
