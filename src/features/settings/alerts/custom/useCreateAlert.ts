import { useRef } from 'react';
import { useGoBackFromHere } from '@/hooks/navigation/useGoBackFromHere';
import { entities, modules } from '@/library';

/** The form of a new custom alert. Once it is saved, the member is back at the list. */
export function useCreateAlert() {
  const { form, onValidate, createRequestPayload } = modules.customAlerts.useCustomAlertForm();
  const { send, loading } = entities.customAlerts.useCreateCustomAlert();
  const goBack = useGoBackFromHere();
  // Changes at once, where `loading` would let a second press of the same moment through.
  const isBusy = useRef(false);
  const onCreateAlert = async () => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    if (await onValidate()) {
      await send(createRequestPayload(), { onSuccess: goBack }).catch(() => {});
    }
    isBusy.current = false;
  };
  return { form, onCreateAlert, createLoading: loading };
}
