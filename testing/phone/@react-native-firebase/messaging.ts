import { getPhoneMemory } from '../../phoneMemory';

export const getMessaging = () => ({});

/** Like an iPhone, it tells the listeners too. */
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
