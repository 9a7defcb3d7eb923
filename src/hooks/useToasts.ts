/*
 * Binds the toast actions to the store's dispatch function, in an object that stays the same as
 * long as `dispatch` does, so that effects can depend on it.
 */
import { useMemo } from 'react';
import { useAppDispatch } from '@/library';
import { actions, type ToastInput } from '@/store/slices/toasts';
import type { RouteName } from './navigation/routes';

interface Toast extends ToastInput {
  navigationAction?: { label: string; routeName: RouteName };
}

export function useToasts() {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      throwToast: (toast: Toast) => dispatch(actions.throwToast(toast)),
      closeToast: (id: string) => dispatch(actions.closeToast(id)),
      clearAllToasts: () => dispatch(actions.closeAll()),
    }),
    [dispatch],
  );
}
