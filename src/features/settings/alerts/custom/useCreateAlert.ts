import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { useIgnoreWhileRunning } from '@/hooks/useIgnoreWhileRunning';
import { entities, modules } from '@/library';

/** Returns the form for a new custom alert. The screen closes after the alert has been saved. */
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
