import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** Never rejects: a system that can't tell counts as offline. */
export async function getConnectivity(): Promise<boolean> {
  try {
    return (await getNetworkStateAsync()).isConnected ?? false;
  } catch {
    return false;
  }
}

/** Returns the function that ends the subscription. */
export function subscribeToConnectivity(listener: (isConnected: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(state.isConnected ?? false));
  return () => subscription.remove();
}
