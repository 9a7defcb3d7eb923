import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { type Network, useObjectMemo } from '@/library';
import type { RootState } from './store/reducers';
import { selectAuthdFetchApi, selectSessionStart } from './store/slices/session';

/** The signed client bound to the session. A request under way keeps the credentials it started with. */
export function useMobileNetwork(): Network {
  const store = useStore<RootState>();
  const fetchApi = useSelector(selectAuthdFetchApi);
  const currentSession = useCallback(() => selectSessionStart(store.getState()), [store]);
  return useObjectMemo({ fetchApi, currentSession });
}
