import type { watchAccessibilitySettings as watchOnPhone } from './accessibilitySettings';

/** Always reports the screen reader as off, because browsers can't detect it. */
export const watchAccessibilitySettings: typeof watchOnPhone = (onRead) => {
  const reducedMotion = matchMedia('(prefers-reduced-motion: reduce)');
  const read = () => onRead({ isScreenReaderEnabled: false, isReduceMotionEnabled: reducedMotion.matches });
  read();
  reducedMotion.addEventListener('change', read);
  return () => reducedMotion.removeEventListener('change', read);
};
