import { getRandomValues, randomUUID } from 'expo-crypto';

export function randomBytes(count: number): Uint8Array {
  return getRandomValues(new Uint8Array(count));
}

/** Returns a version 4 UUID in lower case. */
export function randomUuid(): string {
  return randomUUID();
}
