import { useNavigation } from '@react-navigation/native';
import { useAuthenticate } from '@/hooks/session/useAuthenticate';
import type { TwoFactorAuthApi } from './challenge';

/** Each step of the challenge repeats the whole sign-in. */
export function useTFALoginApi(credentials: { username: string; password: string }): TwoFactorAuthApi {
  const { goBack, isFocused } = useNavigation();
  const { send, loading } = useAuthenticate();
  const signIn = {
    ...credentials,
    // The step stays until the signed-in screens take its place: behind it is the sign-in form.
    async beforeAutoRedirect() {
      if (!isFocused()) {
        throw new Error('The member has left the sign-in before its end.');
      }
    },
  };
  return {
    requestOTP: (deviceId) => send({ ...signIn, deviceId }),
    submitOTP: (deviceId, otp) => send({ ...signIn, deviceId, otp }),
    cancel: goBack,
    loading,
  };
}
