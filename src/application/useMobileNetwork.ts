import { useMemo } from 'react';
import { useStore } from 'react-redux';
import type { Network } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAuthdFetchApi, selectSessionMark } from '@/store/slices/session';

/**
 * The signed client of whoever is signed in when a request is sent. It reads the store at that moment, because what was
 * drawn last may belong to the member before.
 */
export function useMobileNetwork(): Network {
  const store = useStore<RootState>();
  return useMemo(
    () => ({
      fetchApi: (url, options) => selectAuthdFetchApi(store.getState())(url, options),
      currentSession: () => selectSessionMark(store.getState()),
    }),
    [store],
  );
}
