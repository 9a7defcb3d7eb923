import type { watchAccessibilitySettings as watchOnPhone } from './accessibilitySettings';

/** A browser tells nobody whether a screen reader runs. */
export const watchAccessibilitySettings: typeof watchOnPhone = (onRead) => {
  const reducedMotion = matchMedia('(prefers-reduced-motion: reduce)');
  const read = () => onRead({ isScreenReaderEnabled: false, isReduceMotionEnabled: reducedMotion.matches });
  read();
  reducedMotion.addEventListener('change', read);
  return () => reducedMotion.removeEventListener('change', read);
};
