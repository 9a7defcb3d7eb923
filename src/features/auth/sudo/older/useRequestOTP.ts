import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { CODE_REQUESTED } from '@/hooks/mfa/deviceRequests';
import { getApiError, getServerMessage } from '@/library';
import { useAnnounceError } from '@/ui/alerts/useAnnounceError';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { parseChallenge } from '../../twoFactor/challenge';
import { useRequestOTPRequest } from '../sudoRequests';

/** Requests a code. `onSent` receives the server's message. It isn't called if the member has left the screen. */
export function useRequestOTP(onSent: (message: string) => void) {
  const { isFocused } = useNavigation();
  const { send, loading } = useRequestOTPRequest();
  const [error, setError] = useState('');
  useAnnounceError(useTranslatedSentence()(error));
  return {
    loading,
    /** Why no code was sent. */
    error,
    requestOTP: (deviceId: string) => {
      setError('');
      send(deviceId, {
        async onError(cause) {
          const apiError = await getApiError(cause);
          // Only these errors mean that a code was sent.
          if (apiError.id !== CODE_REQUESTED && !parseChallenge(apiError)) {
            setError(apiError.message);
          } else if (isFocused()) {
            onSent(getServerMessage(apiError));
          }
        },
      });
    },
  };
}
