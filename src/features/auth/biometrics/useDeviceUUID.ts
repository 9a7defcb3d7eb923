import { useState } from 'react';
import { crashReporting } from '@/platform/crashReporting';
import { randomUuid } from '@/platform/secureRandom';
import { encryptedStorage } from '@/store/encryptedStorage';

const NAME = 'device-id';

let deviceId: string | undefined;

/** Returns a random id that is stored on the device, because iOS and Android provide no permanent device id. */
function readDeviceId(): string {
  const storage = encryptedStorage.getStorage();
  const stored = storage?.get(NAME);
  deviceId ??= stored || randomUuid();
  if (!stored) {
    try {
      storage?.set(NAME, deviceId);
    } catch (error) {
      // Storing fails on a full device. The next component that uses the id tries again.
      crashReporting.reportError(error);
    }
  }
  return deviceId;
}

/** Returns the id by which the bank distinguishes a member's devices. */
export function useDeviceUUID(): string {
  return useState(readDeviceId)[0];
}
