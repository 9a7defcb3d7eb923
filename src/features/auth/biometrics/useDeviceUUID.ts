import { useState } from 'react';
import { randomUuid } from '@/platform/secureRandom';
import { encryptedStorage } from '@/store/encryptedStorage';

const NAME = 'device-id';

let deviceId: string | undefined;

/** Systems tell applications nothing that marks a phone for good, so it gets a mark of its own, which no reset takes away. */
function readDeviceId(): string {
  const storage = encryptedStorage.getStorage();
  deviceId ??= storage?.get(NAME);
  if (!deviceId) {
    deviceId = randomUuid();
    storage?.set(NAME, deviceId);
  }
  return deviceId;
}

/** By what the bank tells the devices of a member apart. */
export function useDeviceUUID(): string {
  return useState(readDeviceId)[0];
}
