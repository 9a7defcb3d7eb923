/*
 * Keeps the notification permission in the phone memory. A request copies the prepared `answer`
 * into `permission`, so later reads return the same status.
 */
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
