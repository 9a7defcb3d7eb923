/*
 * Accepts every haptic kind and does nothing, so callers need no platform check.
 */
import type { TriggerHaptic } from './haptics.types';

export const triggerHaptic: TriggerHaptic = () => {};
