/*
 * Reports a connection whenever asked; a change reaches the app only through the listeners in the
 * phone memory, until they are removed.
 */
import { getPhoneMemory } from '../phoneMemory';

export async function getNetworkStateAsync() {
  return { isConnected: true };
}

export function addNetworkStateListener(listener: (state: { isConnected: boolean }) => void) {
  const { networkListeners } = getPhoneMemory();
  networkListeners.add(listener);
  return { remove: () => networkListeners.delete(listener) };
}
