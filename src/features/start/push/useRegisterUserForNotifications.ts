import { useCallback, useEffect } from 'react';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { useRequestWithoutErrorHandling } from '@/library';
import { pushMessaging } from '@/platform/pushMessaging';
import { API, UNREGISTERED } from '@/store/thunks/pushRequests';

/**
 * Returns a function that sends the device's push token to the server. While the member is signed in, new tokens are
 * sent automatically. Errors are ignored, because the next visit to the feed registers again.
 */
export function useRegisterUserForNotifications(): () => Promise<void> {
  const isSignedIn = useIsSignedIn();
  const { send } = useRequestWithoutErrorHandling();

  const register = useCallback(
    async (token: string) => {
      if (token !== UNREGISTERED) {
        send({ action: API.register(token, await pushMessaging.isAllowed()) });
      }
    },
    [send],
  );

  useEffect(
    () => (isSignedIn ? pushMessaging.subscribeToTokens((token) => register(token).catch(() => {})) : undefined),
    [isSignedIn, register],
  );
  return useCallback(async () => register(await pushMessaging.getToken()), [register]);
}
