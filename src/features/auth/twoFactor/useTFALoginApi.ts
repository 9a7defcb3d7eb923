import { useNavigation } from '@react-navigation/native';
import { useAuthenticate } from '@/hooks/session/useAuthenticate';
import { useGiveUpSignIn } from '@/hooks/session/useGiveUpSignIn';
import type { TwoFactorAuthApi } from './challenge';

/** Each step of the challenge repeats the whole sign-in. */
export function useTFALoginApi(credentials: { username: string; password: string }): TwoFactorAuthApi {
  const { goBack } = useNavigation();
  const { send, loading } = useAuthenticate();
  useGiveUpSignIn(loading);
  return {
    requestOTP: (deviceId) => send({ ...credentials, deviceId }),
    submitOTP: (deviceId, otp) => send({ ...credentials, deviceId, otp }),
    cancel: goBack,
    loading,
  };
}
