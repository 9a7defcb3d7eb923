import type { CheckCaptureKit } from './checkCapture.types';
import { findNativeModule } from './partnerKit';
import { sampleCheckKit } from './sampleChecks';

/**
 * The licensed SDK for photographing checks. Builds without it use sample photos in development, and otherwise null.
 */
export const VeltoMiSnap: CheckCaptureKit | null =
  findNativeModule<CheckCaptureKit>('VeltoMiSnap') ?? (__DEV__ ? sampleCheckKit : null);
