import { buildConfiguration } from '@/platform/buildConfiguration';

/** `SKIP_MISNAP` replaces photos of checks with sample images, which members must never deposit. */
export function assertNoSampleChecksInRelease(): void {
  if (!__DEV__ && buildConfiguration.SKIP_MISNAP) {
    throw new Error('A release build can’t start with SKIP_MISNAP.');
  }
}
