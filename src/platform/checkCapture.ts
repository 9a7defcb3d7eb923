import type { CheckCaptureKit } from './checkCapture.types';
import { findNativeModule } from './partnerKit';
import { sampleCheckKit } from './sampleChecks';

/**
 * The licensed SDK for photographing checks. In builds without the SDK, it is replaced by sample photos during
 * development, and null in a release.
 */
export const VeltoMiSnap: CheckCaptureKit | null =
  findNativeModule<CheckCaptureKit>('VeltoMiSnap') ?? (__DEV__ ? sampleCheckKit : null);
