import { AppState } from 'react-native';

/** "active", "background", "inactive" while the system covers the application, or "unknown". */
export function getApplicationState(): string {
  return AppState.currentState ?? 'unknown';
}

/** Returns the function that ends the subscription. */
export function subscribeToApplicationState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}
