import { useState } from 'react';
import { crashReporting } from '@/platform/crashReporting';
import { randomUuid } from '@/platform/secureRandom';
import { encryptedStorage } from '@/store/encryptedStorage';

const NAME = 'device-id';

let deviceId: string | undefined;

/** Systems tell applications nothing that marks a phone for good, so it gets a mark of its own, which no reset takes away. */
function readDeviceId(): string {
  const storage = encryptedStorage.getStorage();
  const stored = storage?.get(NAME);
  deviceId ??= stored || randomUuid();
  if (!stored) {
    try {
      storage?.set(NAME, deviceId);
    } catch (error) {
      // The next screen that asks tries again: a full phone may have room by then.
      crashReporting.reportError(error);
    }
  }
  return deviceId;
}

/** By what the bank tells the devices of a member apart. */
export function useDeviceUUID(): string {
  return useState(readDeviceId)[0];
}
