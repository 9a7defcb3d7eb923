/*
 * Turns the app's sign-in request into the two-factor requests: without a code it asks for one,
 * and with a code it completes the sign-in.
 */
import { useNavigation } from '@react-navigation/native';
import { useAuthenticate } from '@/hooks/session/useAuthenticate';
import { useCancelSignIn } from '@/hooks/session/useCancelSignIn';
import type { TwoFactorAuthApi } from './challenge';

/** Each request repeats the complete sign-in, including the username and password. */
export function useTFALoginApi(credentials: { username: string; password: string }): TwoFactorAuthApi {
  const { goBack } = useNavigation();
  const { send, loading } = useAuthenticate();
  useCancelSignIn(loading);
  return {
    requestOTP: (deviceId) => send({ ...credentials, deviceId }),
    // The otp is the only difference from requestOTP, so both calls name the device.
    submitOTP: (deviceId, otp) => send({ ...credentials, deviceId, otp }),
    cancel: goBack,
    loading,
  };
}
