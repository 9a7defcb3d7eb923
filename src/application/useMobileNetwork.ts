import { useMemo } from 'react';
import { useStore } from 'react-redux';
import type { Network } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { fetchSigned } from '@/store/thunks/sendSigned';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/**
 * The signed client of whoever is signed in when a request is sent. It reads the store at that moment, because what was
 * drawn last may belong to the member before.
 */
export function useMobileNetwork(): Network {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  return useMemo(
    () => ({
      fetchApi: (url, options) => dispatch(fetchSigned(url, options)),
      currentSession: () => selectSessionId(store.getState()),
    }),
    [store, dispatch],
  );
}
