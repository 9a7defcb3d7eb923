import { getPhoneMemory } from '../phoneMemory';

export const IosAuthorizationStatus = { PROVISIONAL: 3 };

export async function getPermissionsAsync() {
  const { permission } = getPhoneMemory().pushMessages;
  return { status: permission, granted: permission === 'granted' };
}

export async function requestPermissionsAsync() {
  const { pushMessages } = getPhoneMemory();
  pushMessages.permission = pushMessages.answer;
  return getPermissionsAsync();
}

/** Like a phone, it tells the listeners too. */
export async function getDevicePushTokenAsync() {
  const { token, tokenListeners } = getPhoneMemory().pushMessages;
  setTimeout(() => {
    for (const listener of tokenListeners) {
      listener({ data: token });
    }
  }, 0);
  return { data: token };
}

export function addPushTokenListener(listener: (token: { data: string }) => void) {
  const { tokenListeners } = getPhoneMemory().pushMessages;
  tokenListeners.add(listener);
  return { remove: () => tokenListeners.delete(listener) };
}
