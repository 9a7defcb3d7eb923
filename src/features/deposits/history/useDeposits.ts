import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useStoredRequest } from '@/library';
import { receiveDeposits } from '@/store/older/actionCreators';
import { allDepositsByDate, hasDepositsLoaded, hasMoreDeposits } from '@/store/older/selectors';
import { sendFetchError } from '@/store/thunks/sendFetchError';

/** The member's deposits, the latest first. Each visit asks for the newest, and the end of the list for older ones. */
export function useDeposits() {
  const deposits = useSelector(allDepositsByDate);
  const isLoaded = useSelector(hasDepositsLoaded);
  const hasMore = useSelector(hasMoreDeposits);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { sendAsync, ...request } = useStoredRequest({
    action: (offset: number) => ({ url: `deposits/?offset=${offset}`, options: { method: 'GET' } }),
    store: receiveDeposits,
    onError: (error) => sendFetchError('store.deposits', error),
    // The end of the list is reported once, maybe while the newest deposits are still on their way.
    whileBusy: 'keepNewest',
  });
  const { send } = request;
  const load = useCallback(() => send(0), [send]);
  const { outcome, reload } = useFetchUnlessKnown(false, { ...request, send: load });

  const refresh = async () => {
    setIsRefreshing(true);
    await sendAsync(0).catch(() => {});
    setIsRefreshing(false);
  };
  const fetchMore = () => {
    if (hasMore) {
      send(deposits.length);
    }
  };
  return { deposits, outcome: isLoaded ? 'answered' : outcome, reload, isRefreshing, refresh, fetchMore } as const;
}
