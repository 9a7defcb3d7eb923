import { useNavigation } from '@react-navigation/native';
import { useAuthenticate } from '@/hooks/session/useAuthenticate';
import type { TwoFactorAuthApi } from './challenge';

/** How long the step takes to slide away. The signed-in screens would cut it short. */
const CLOSING_MS = 400;

/** Each step of the challenge repeats the whole sign-in. */
export function useTFALoginApi(credentials: { username: string; password: string }): TwoFactorAuthApi {
  const { goBack, isFocused } = useNavigation();
  const { send, loading } = useAuthenticate();
  return {
    requestOTP: (deviceId) => send({ ...credentials, deviceId }),
    submitOTP: (deviceId, otp) =>
      send({
        ...credentials,
        deviceId,
        otp,
        async beforeAutoRedirect() {
          if (!isFocused()) {
            throw new Error('The member has left the sign-in before its end.');
          }
          goBack();
          await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
        },
      }),
    cancel: goBack,
    loading,
  };
}
