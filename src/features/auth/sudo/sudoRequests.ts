import { useCallback } from 'react';
import {
  type Action,
  getApiError,
  getErrorResponse,
  type SendOptions,
  useObjectMemo,
  useRequestWithFeedback,
  useRequestWithoutErrorHandling,
} from '@/library';
import { sendAndGetData } from '../sendAndGetData';
import { parseChallenge, type TwoFactorDevice } from '../twoFactor/challenge';

/** Whether the server currently accepts requests that require re-authentication. It doesn't report for how long. */
export const SudoStatus = { ACTIVE: 'active', INACTIVE: 'inactive' } as const;
export type SudoStatus = (typeof SudoStatus)[keyof typeof SudoStatus];

const post = (payload: object): Action => ({
  url: 'sudo',
  options: { method: 'POST', payload, isJsonResponse: false },
});

const API = {
  check: (): Action => ({ url: 'sudo', options: { isJsonResponse: false } }),
  devices: () => post({}),
  requestOTP: (device_id: string) => post({ device_id }),
  submit: (device_id: string, one_time_password: string) => post({ device_id, one_time_password }),
};

export function useGetSudoStatusRequest() {
  const { send: sendRequest, ...state } = useRequestWithoutErrorHandling();
  const send = useCallback(async (): Promise<SudoStatus> => {
    try {
      await sendAndGetData(sendRequest, { action: API.check() });
      return SudoStatus.ACTIVE;
    } catch (error) {
      if (getErrorResponse(error)?.status === 404) {
        return SudoStatus.INACTIVE;
      }
      throw error;
    }
  }, [sendRequest]);
  return useObjectMemo({ ...state, send });
}

/** `send` resolves to the devices that can receive a code. The server lists them in an error response. */
export function useRequestOTPDevices() {
  const { send: sendRequest, ...state } = useRequestWithoutErrorHandling();
  const send = useCallback(async (): Promise<TwoFactorDevice[]> => {
    try {
      await sendAndGetData(sendRequest, { action: API.devices() });
    } catch (error) {
      const challenge = parseChallenge(await getApiError(error));
      if (challenge) {
        return challenge.devices;
      }
      throw error;
    }
    throw new Error('Unexpected response');
  }, [sendRequest]);
  return useObjectMemo({ ...state, send });
}

type RunProps = Omit<SendOptions, 'action'>;

/** Requests a one-time code. The server responds with an error even if the code was sent. */
export function useRequestOTPRequest() {
  const { send: sendRequest, ...state } = useRequestWithFeedback();
  const send = useCallback(
    (deviceId: string, runProps?: RunProps) => sendRequest({ ...runProps, action: API.requestOTP(deviceId) }),
    [sendRequest],
  );
  return useObjectMemo({ ...state, send });
}

/**
 * Submits a one-time code. A code can't be retried, so after an unknown outcome the re-authentication status is
 * checked.
 */
export function useSubmitOTPRequest() {
  const { send: sendRequest, ...state } = useRequestWithFeedback();
  const send = useCallback(
    (deviceId: string, code: string, runProps?: RunProps) =>
      sendRequest({
        ...runProps,
        action: API.submit(deviceId, code),
        whenInDoubt: { action: API.check(), findReply: () => true },
      }),
    [sendRequest],
  );
  return useObjectMemo({ ...state, send });
}
