/*
 * Counts rating requests in the phone memory, where a count of 0 already means that they are
 * available.
 */
import { getPhoneMemory } from '../phoneMemory';

export async function isAvailableAsync() {
  return getPhoneMemory().reviewCount !== undefined;
}

export async function requestReview() {
  const memory = getPhoneMemory();
  memory.reviewCount = (memory.reviewCount ?? 0) + 1;
}
