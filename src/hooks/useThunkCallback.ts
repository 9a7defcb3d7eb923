import { useCallback } from 'react';
import type { AppThunk } from '@/store/setupStore';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** Returns a function that creates and dispatches the thunk. It is stable as long as `createThunk` is. */
export function useThunkCallback<Arguments extends unknown[], Result>(
  createThunk: (...args: Arguments) => AppThunk<Result>,
): (...args: Arguments) => Result {
  const dispatch = useStoreDispatch();
  return useCallback((...args: Arguments) => dispatch(createThunk(...args)), [dispatch, createThunk]);
}
