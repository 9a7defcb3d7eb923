import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

// Both functions also resolve if the system rejects the change.

export function lockPortrait(): Promise<void> {
  return lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {
    // The default orientation in app.config.ts is portrait too, so the screen doesn't rotate without the lock.
  });
}

/** Allows landscape orientation, for a camera that is held sideways. */
export function unlockOrientations(): Promise<void> {
  return unlockAsync().catch(() => {
    // The camera also works in portrait orientation.
  });
}
