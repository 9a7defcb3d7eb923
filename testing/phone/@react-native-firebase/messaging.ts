import { getPhoneMemory } from '../../phoneMemory';

export const getMessaging = () => ({});

/** Returns the push token and calls the `onTokenRefresh` listeners, as on iOS. */
export async function getToken() {
  const { token, tokenListeners } = getPhoneMemory().pushMessages;
  setTimeout(() => {
    for (const listener of tokenListeners) {
      listener(token);
    }
  }, 0);
  return token;
}

export function onTokenRefresh(_messaging: object, listener: (token: string) => void) {
  const { tokenListeners } = getPhoneMemory().pushMessages;
  tokenListeners.add(listener);
  return () => tokenListeners.delete(listener);
}
