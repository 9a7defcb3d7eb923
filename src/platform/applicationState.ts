import { AppState } from 'react-native';

/** Returns "active", "background", "inactive" (covered by a system dialog, for instance) or "unknown". */
export function getApplicationState(): string {
  return AppState.currentState ?? 'unknown';
}

export function subscribeToApplicationState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}
