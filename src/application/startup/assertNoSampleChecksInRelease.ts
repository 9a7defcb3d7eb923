import { buildConfiguration } from '@/platform/buildConfiguration';

/** Members would deposit drawings in place of their checks. */
export function assertNoSampleChecksInRelease(): void {
  if (!__DEV__ && buildConfiguration.SKIP_MISNAP) {
    throw new Error('A release build can’t start with SKIP_MISNAP.');
  }
}
