/*
 * Adapts the two request hooks to the interface of the two-factor steps. A failure is returned as
 * `{ error }` instead of a rejection, and either request in flight counts as loading.
 */
import { type ApiError, getApiError } from '@/library';
import type { TwoFactorAuthApi } from '../twoFactor/challenge';
import { useRequestOTPRequest, useSubmitOTPRequest } from './sudoRequests';
import type { SudoPrompt } from './useSudoPrompt';

async function catchApiError(sent: Promise<unknown>): Promise<{ error?: ApiError }> {
  try {
    await sent;
    return {};
  } catch (error) {
    return { error: await getApiError(error) };
  }
}

/** Connects `TwoFactorAuth` to the re-authentication requests. */
export function useTFASudoApi({ accept, close }: SudoPrompt): TwoFactorAuthApi {
  const request = useRequestOTPRequest();
  const submit = useSubmitOTPRequest();
  return {
    requestOTP: (deviceId) => catchApiError(request.send(deviceId)),
    // A successful submission runs `accept`, which closes the prompt and releases the pending
    // action.
    submitOTP: (deviceId, code) => catchApiError(submit.send(deviceId, code, { onSuccess: accept })),
    cancel: close,
    loading: request.loading || submit.loading,
  };
}
