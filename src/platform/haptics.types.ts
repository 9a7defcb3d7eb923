/** A pick in a list, a firm tap, and something that has succeeded or failed. */
export type HapticKind = 'selection' | 'rigid' | 'notificationSuccess' | 'notificationError';

/** Lets the phone be felt. Does nothing where that can't be done or isn't wanted. */
export type TriggerHaptic = (kind: HapticKind) => void;
