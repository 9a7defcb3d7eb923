import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Returns a stable function that closes only the screen in which the hook is used. Screens above it stay open, and
 * nothing happens if it is already closed.
 */
export function useCloseThisScreen(): () => void {
  const { dispatch, getState } = useNavigation();
  const { key } = useRoute();
  return useCallback(
    () => dispatch({ ...StackActions.pop(), source: key, target: getState()?.key }),
    [dispatch, getState, key],
  );
}
