import { useCallback } from 'react';
import { entities, modules, useObjectMemo } from '@/library';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** Returns the form that all steps of a transfer share, and a function that resets it. */
export function useTransferFundsContainer() {
  const form = modules.transfers.TransferForm.useForm();
  const dispatch = useStoreDispatch();
  const { resetForm } = form;
  const reset = useCallback(() => {
    resetForm();
    dispatch(entities.transfers.actions.resetEligible());
    dispatch(entities.transfers.actions.resetTransferSubmitted());
  }, [resetForm, dispatch]);
  return useObjectMemo({ form, reset });
}
