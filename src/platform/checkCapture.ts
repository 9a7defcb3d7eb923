import type { CheckCaptureKit } from './checkCapture.types';
import { findKit } from './partnerKit';
import { sampleCheckKit } from './sampleChecks';

/** Null in a build without the kit, which needs a licence. Developers then get sample checks. */
export const VeltoMiSnap: CheckCaptureKit | null =
  findKit<CheckCaptureKit>('VeltoMiSnap') ?? (__DEV__ ? sampleCheckKit : null);
