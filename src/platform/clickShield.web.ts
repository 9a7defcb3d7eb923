import type { shieldFromClicks as shieldOnPhone } from './clickShield';

/** In a browser a clear sheet lies over the element for a while, and takes its clicks. */
export const shieldFromClicks: typeof shieldOnPhone = (element, durationMs) => {
  const shield = document.createElement('div');
  shield.dataset.testid = 'click-shield';
  shield.style.cssText = 'position: absolute; inset: 0; z-index: 1';
  if (element instanceof HTMLElement) {
    element.append(shield);
  }
  const timer = setTimeout(() => shield.remove(), durationMs);
  return () => {
    clearTimeout(timer);
    shield.remove();
  };
};
