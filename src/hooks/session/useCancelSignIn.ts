import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useReferenceTo } from '@/library';
import { actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/**
 * A sign-in that is still running ends with the screen that asked for it, and earlier when the returned function is
 * called. Otherwise it would open the accounts of somebody who has given up in front of whoever came next.
 */
export function useCancelSignIn(isRunning: boolean): () => void {
  const dispatch = useStoreDispatch();
  const latest = useReferenceTo(() => {
    if (isRunning) {
      dispatch(sessionActions.giveUpSignIn());
    }
  });
  const giveUp = useCallback(() => latest.current(), [latest]);
  useFocusEffect(useCallback(() => giveUp, [giveUp]));
  return giveUp;
}
