import { lockAsync, OrientationLock } from 'expo-screen-orientation';

export function lockPortrait(): void {
  lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {
    // The build is declared portrait as well, so a system that refuses the call shows nothing else.
  });
}
