import { NavigationContainerRefContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useSubscription } from '@/hooks/useSubscription';
import type { TwoFactorDevice } from '../twoFactor/challenge';
import { SudoEventEmitter, SudoEvents } from './SudoEvents';

const subscribeToEstablished = (listener: () => void) => SudoEventEmitter.subscribe(SudoEvents.ESTABLISHED, listener);
const subscribeToCancelled = (listener: () => void) => SudoEventEmitter.subscribe(SudoEvents.CANCELLED, listener);

/** Returns a function that opens the re-authentication prompt, and rejects if the member cancels. */
export function useLaunchSudoPrompt() {
  const { navigate } = useNavigate();
  const navigation = useContext(NavigationContainerRefContext);
  const onEstablished = useSubscription(subscribeToEstablished);
  const onCancelled = useSubscription(subscribeToCancelled);

  return useCallback(
    (params: { devices: TwoFactorDevice[] }) =>
      new Promise<null>((resolve, reject) => {
        onEstablished(() => resolve(null));
        onCancelled(() => reject());
        navigate('SudoPrompt', params);
        // After a sign-out, the prompt can't open, and no event would ever settle the promise.
        if (!navigation?.getRootState()?.routes.some(({ name }) => name === 'SudoPrompt')) {
          reject(new Error('The prompt could not be opened.'));
        }
      }),
    [navigate, navigation, onEstablished, onCancelled],
  );
}
