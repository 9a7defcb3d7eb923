import { useCallback } from 'react';
import type { AppThunk } from '@/store/setupStore';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** A function that dispatches what the thunk creator makes of its arguments. It keeps its identity with the creator's. */
export function useThunkCallback<Arguments extends unknown[], Result>(
  createThunk: (...args: Arguments) => AppThunk<Result>,
): (...args: Arguments) => Result {
  const dispatch = useStoreDispatch();
  return useCallback((...args: Arguments) => dispatch(createThunk(...args)), [dispatch, createThunk]);
}
