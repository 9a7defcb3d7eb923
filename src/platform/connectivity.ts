import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export async function readConnectivity(): Promise<boolean> {
  return (await getNetworkStateAsync()).isConnected ?? false;
}

/** Returns the function that ends the subscription. */
export function subscribeToConnectivity(listener: (isConnected: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(state.isConnected ?? false));
  return () => subscription.remove();
}
