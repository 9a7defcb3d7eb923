import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

// Both resolve when the system has done it, or has refused.

export function lockPortrait(): Promise<void> {
  return lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {
    // The build is declared portrait as well, so a system that refuses the call shows nothing else.
  });
}

/** Lets the screen turn with the phone, for a camera that wants to be held sideways. */
export function unlockOrientations(): Promise<void> {
  return unlockAsync().catch(() => {
    // The camera can be used upright too.
  });
}
