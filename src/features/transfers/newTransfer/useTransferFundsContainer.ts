import { useCallback } from 'react';
import { entities, modules, useObjectMemo } from '@/library';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** The transfer that is being filled in. It lives outside of the screens, so that it survives the way between them. */
export function useTransferFundsContainer() {
  const form = modules.transfers.TransferForm.useForm();
  const dispatch = useStoreDispatch();
  const { resetForm } = form;
  /** The next transfer begins with nothing of this one. */
  const reset = useCallback(() => {
    resetForm();
    dispatch(entities.transfers.actions.resetEligible());
    dispatch(entities.transfers.actions.resetTransferSubmitted());
  }, [resetForm, dispatch]);
  return useObjectMemo({ form, reset });
}
