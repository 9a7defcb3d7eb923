import type { TriggerHaptic } from './haptics.types';

/** A browser can't be felt. */
export const triggerHaptic: TriggerHaptic = () => {};
