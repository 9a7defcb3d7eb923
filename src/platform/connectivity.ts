import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** Resolves with true if the device is online. Never rejects: an unknown state counts as offline. */
export async function getConnectivity(): Promise<boolean> {
  try {
    return (await getNetworkStateAsync()).isConnected ?? false;
  } catch {
    return false;
  }
}

export function subscribeToConnectivity(listener: (isConnected: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(state.isConnected ?? false));
  return () => subscription.remove();
}
