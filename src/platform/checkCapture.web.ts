import type { CheckCaptureKit } from './checkCapture.types';
import { sampleCheckKit } from './sampleChecks';

/** A browser has no kit, only sample checks. */
export const VeltoMiSnap: CheckCaptureKit | null = sampleCheckKit;
