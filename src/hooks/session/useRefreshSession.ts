import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useObjectMemo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSession } from '@/store/slices/session';
import { deactivateProfile, receiveLateRefresh, receiveSession } from '@/store/thunks/session';
import { API } from '@/store/thunks/tokenRequests';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useTokenGrant } from './useTokenGrant';

/** Signs the returning member of the session in without a password. */
export function useRefreshSession() {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { send: sendGrant, loading } = useTokenGrant();

  const send = useCallback(async () => {
    const { user, tokens } = selectSession(store.getState());
    const refreshToken = tokens.refresh.value;
    const outcome = await sendGrant(
      API.refresh({ refresh_token: refreshToken }),
      (reply) => {
        dispatch(receiveSession(reply));
      },
      (reply) => {
        dispatch(receiveLateRefresh(refreshToken ?? '', reply));
      },
    );
    // Another screen may have used the token up and stored its successor.
    const isStillOurs = selectSession(store.getState()).tokens.refresh.value === refreshToken;
    if (user && isStillOurs && outcome.error?.id === 'invalid_grant') {
      dispatch(deactivateProfile(user.id));
    }
    return outcome;
  }, [dispatch, sendGrant, store]);
  return useObjectMemo({ send, loading });
}
