import { useMemo } from 'react';
import { useAppDispatch } from '@/library';
import { actions, type ToastInput } from '@/store/slices/toasts';

/** The functions and the record keep their identity for the life of the store. */
export function useToasts() {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      throwToast: (toast: ToastInput) => dispatch(actions.throwToast(toast)),
      closeToast: (id: string) => dispatch(actions.closeToast(id)),
      clearAllToasts: () => dispatch(actions.closeAll()),
    }),
    [dispatch],
  );
}
