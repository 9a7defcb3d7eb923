import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { useIgnoreWhileRunning } from '@/hooks/useIgnoreWhileRunning';
import { entities, modules } from '@/library';

/** The form of a new custom alert. Once it is saved, the member is back at the list. */
export function useCreateAlert() {
  const { form, onValidate, createRequestPayload } = modules.customAlerts.useCustomAlertForm();
  const { send, loading } = entities.customAlerts.useCreateCustomAlert();
  const goBack = useGoBackIfFocused();
  const { start: onCreateAlert } = useIgnoreWhileRunning(async () => {
    if (await onValidate()) {
      await send(createRequestPayload(), { onSuccess: goBack }).catch(() => {});
    }
  });
  return { form, onCreateAlert, createLoading: loading };
}
