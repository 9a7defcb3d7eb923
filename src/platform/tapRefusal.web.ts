import type { createTapRefusal as createOnPhone, refuseTapsOn as refuseOnPhone } from './tapRefusal';

// What is being pressed already was taken in time.
const rules = new CSSStyleSheet();
rules.replaceSync('[data-refuses-taps] :is(a, button, [tabindex]):not(:active) { pointer-events: none !important; }');
document.adoptedStyleSheets.push(rules);

/** In a browser the buttons let clicks through to what they stand on, which can still be scrolled and swiped. */
export const createTapRefusal: typeof createOnPhone = () => {
  let element: object | null = null;
  let timer: ReturnType<typeof setTimeout>;
  return {
    props: {
      ref: (view) => {
        element = view;
      },
    },
    refuseTaps: (durationMs) => {
      if (element instanceof HTMLElement) {
        const { dataset } = element;
        dataset.refusesTaps = '';
        clearTimeout(timer);
        timer = setTimeout(() => delete dataset.refusesTaps, durationMs);
      }
    },
  };
};

/** In a browser a clear sheet lies there. */
export const refuseTapsOn: typeof refuseOnPhone = ({ top, height }, durationMs) => {
  const sheet = document.createElement('div');
  sheet.dataset.refusesTaps = '';
  sheet.style.cssText = `position: fixed; z-index: 1; top: ${top}px; right: 0; left: 0; height: ${height}px`;
  document.body.append(sheet);
  setTimeout(() => sheet.remove(), durationMs);
};
