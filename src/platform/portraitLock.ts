import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

// `lockPortrait` and `unlockOrientations` resolve even if the system rejects the change.

export function lockPortrait(): Promise<void> {
  return lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {
    // The default orientation in app.config.ts is portrait, so the screen doesn't rotate even without the lock.
  });
}

/** Allows landscape orientation, for a camera that is held sideways. */
export function unlockOrientations(): Promise<void> {
  return unlockAsync().catch(() => {
    // The camera works in portrait orientation.
  });
}
