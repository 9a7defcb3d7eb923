/*
 * Looks up the Expo call for a haptic kind in a table and starts it without waiting for it to
 * finish.
 */
import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import type { HapticKind, TriggerHaptic } from './haptics.types';

const FEEDBACK: Record<HapticKind, () => Promise<void>> = {
  selection: selectionAsync,
  rigid: () => impactAsync(ImpactFeedbackStyle.Rigid),
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
  notificationError: () => notificationAsync(NotificationFeedbackType.Error),
};

export const triggerHaptic: TriggerHaptic = (kind) => {
  // The caller gets no promise, so a rejection ignored here would otherwise be reported as
  // unhandled.
  FEEDBACK[kind]().catch(() => {});
};
