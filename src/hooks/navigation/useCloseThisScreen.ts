import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Closes the screen that it belongs to, and no other: whatever was opened above it meanwhile stays, and who has left it
 * already goes no further. The function keeps its identity.
 */
export function useCloseThisScreen(): () => void {
  const { dispatch, getState } = useNavigation();
  const { key } = useRoute();
  return useCallback(
    () => dispatch({ ...StackActions.pop(), source: key, target: getState()?.key }),
    [dispatch, getState, key],
  );
}
