import type { CheckCaptureKit } from './checkCapture.types';
import { sampleCheckKit } from './sampleChecks';

/** Browser builds always use sample photos, because the SDK is native. */
export const VeltoMiSnap: CheckCaptureKit | null = sampleCheckKit;
