/** Haptic feedback for selecting a list item, a firm tap, a success and an error. */
export type HapticKind = 'selection' | 'rigid' | 'notificationSuccess' | 'notificationError';

/** Plays haptic feedback, unless the phone doesn't support it or the member has turned it off. */
export type TriggerHaptic = (kind: HapticKind) => void;
