import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useReferenceTo } from '@/library';
import { actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/**
 * Cancels a running sign-in when the screen loses the focus or the returned function is called. Otherwise a late
 * response could show the member's accounts to the next person.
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
