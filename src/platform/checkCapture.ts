import type { CheckCaptureKit } from './checkCapture.types';
import { findNativeModule } from './partnerKit';
import { sampleCheckKit } from './sampleChecks';

/** Null in a build without the kit, which needs a licence. Developers then get sample checks. */
export const VeltoMiSnap: CheckCaptureKit | null =
  findNativeModule<CheckCaptureKit>('VeltoMiSnap') ?? (__DEV__ ? sampleCheckKit : null);
