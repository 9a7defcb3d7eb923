import { useNavigation } from '@react-navigation/native';
import { GENERIC_API_ERROR, getApiError, getServerMessage } from '@/library';
import { useRequestOTPRequest } from '../sudoRequests';

/** Has a code sent. `onAnswer` is given the server's words for it, if it has any, while the member is still there. */
export function useRequestOTP(onAnswer: (message: string) => void) {
  const { isFocused } = useNavigation();
  const { send, loading } = useRequestOTPRequest();
  return {
    loading,
    requestOTP: (deviceId: string) => {
      send(deviceId, {
        async onError(refusal) {
          const error = await getApiError(refusal);
          if (error !== GENERIC_API_ERROR && isFocused()) {
            onAnswer(getServerMessage(error));
          }
        },
      });
    },
  };
}
