import { useMemo } from 'react';
import { useStore } from 'react-redux';
import type { Network } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { fetchSigned } from '@/store/thunks/sendSigned';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/**
 * Returns the client for signed requests. It reads the session from the store each time, because the last render may
 * belong to the previous member.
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
