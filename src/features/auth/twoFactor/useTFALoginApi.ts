import { useNavigation } from '@react-navigation/native';
import { useAuthenticate } from '@/hooks/session/useAuthenticate';
import type { TwoFactorAuthApi } from './challenge';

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
        // The step stays until the signed-in screens take its place: behind it is the sign-in form.
        async beforeAutoRedirect() {
          if (!isFocused()) {
            throw new Error('The member has left the sign-in before its end.');
          }
        },
      }),
    cancel: goBack,
    loading,
  };
}
