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
import { sendForResponse } from '../sendForResponse';
import { parseChallenge, type TwoFactorDevice } from '../twoFactor/challenge';

/** Whether the server takes guarded writes from this session. Only the server knows for how long. */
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
      await sendForResponse(sendRequest, { action: API.check() });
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

/** `send` resolves with where the server can send the member a code, which it tells in a refusal. */
export function useRequestOTPDevices() {
  const { send: sendRequest, ...state } = useRequestWithoutErrorHandling();
  const send = useCallback(async (): Promise<TwoFactorDevice[]> => {
    try {
      await sendForResponse(sendRequest, { action: API.devices() });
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

/** Has a code sent. That it was sent is told by a refusal, too. */
export function useRequestOTPRequest() {
  const { send: sendRequest, ...state } = useRequestWithFeedback();
  const send = useCallback(
    (deviceId: string, runProps?: RunProps) => sendRequest({ ...runProps, action: API.requestOTP(deviceId) }),
    [sendRequest],
  );
  return useObjectMemo({ ...state, send });
}

/** A code serves once. When the answer to it gets lost, the server still knows whether it has taken it. */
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
