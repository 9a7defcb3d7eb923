import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { Outcome } from '@/hooks/useLastOutcome';
import type { FetchState } from '@/store/older/createFetchReducer';
import type { RootState } from '@/store/reducers';
import type { AppThunk } from '@/store/setupStore';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** Fetches a list with a thunk on mount, and returns it with the outcome of the request. */
export function useFetchedList<Item>(
  select: (state: RootState) => FetchState<Item[]>,
  fetchIfNeeded: () => AppThunk<Promise<void>>,
) {
  const dispatch = useStoreDispatch();
  const { data: items, isFetching, lastUpdated } = useSelector(select);
  const [hasAsked, setHasAsked] = useState(false);
  // `lastUpdated` at the start of the current request. If it is the same after the request, the request has failed.
  const [replaced, setReplaced] = useState<number | null>();
  if (isFetching && replaced !== lastUpdated) {
    setReplaced(lastUpdated);
  }
  const reload = useCallback(() => {
    dispatch(fetchIfNeeded());
    setHasAsked(true);
  }, [dispatch, fetchIfNeeded]);
  useEffect(reload, [reload]);

  const answer = lastUpdated && lastUpdated !== replaced ? 'answered' : 'failed';
  const outcome: Outcome = isFetching || !hasAsked ? 'awaited' : answer;
  return { items, outcome, reload };
}
