/*
 * Holds the current step, the error and the server's challenge, and moves between steps as answers
 * arrive. sendOtp has to come before submit, since it stores the device id that submit sends. Both
 * clear the old error before their request.
 */
import { useRef, useState } from 'react';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { isRecoveryCodes } from '@/store/slices/mfa';
import { getSignInErrorText } from '../getSignInErrorText';
import { parseChallenge, type TwoFactorAuthApi } from './challenge';

export type UiState = 'devices' | 'otp' | 'recoveryCode';

export function useTwoFactorAuthContainer({ requestOTP, submitOTP, cancel, loading }: TwoFactorAuthApi) {
  const [uiState, setUiState] = useState<UiState>('devices');
  const [formError, setFormError] = useState('');
  const [challenge, setChallenge] = useState('');
  /** The device of the latest code request. Its id is submitted with every code, even with a backup code. */
  const deviceId = useRef('');
  useToggleKeyboardSpacer(false);

  // An error belongs to the step in which it occurred, so changing steps clears it.
  const goTo = (next: UiState) => {
    setFormError('');
    setUiState(next);
  };

  return {
    uiState,
    goToDevices: () => goTo('devices'),
    goToOtp: () => goTo('otp'),
    goToRecoveryCode: () => goTo('recoveryCode'),
    cancel,
    loading,
    formError,
    challenge,
    async sendOtp(chosenId: string) {
      setFormError('');
      deviceId.current = chosenId;
      const { error } = await requestOTP(chosenId);
      // A sent code is reported as an error too, so parseChallenge has to look first. Only an
      // error that isn't a challenge becomes a message.
      const answer = parseChallenge(error);
      if (answer) {
        setChallenge(answer.message);
        goTo(isRecoveryCodes(chosenId) ? 'recoveryCode' : 'otp');
      } else if (error) {
        setFormError(getSignInErrorText(error));
      }
    },
    async submit(code: string) {
      setFormError('');
      const { error } = await submitOTP(deviceId.current, code);
      if (error) {
        setFormError(getSignInErrorText(error));
      }
    },
  };
}
