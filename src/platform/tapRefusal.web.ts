import type { createTapBlocker as createOnPhone } from './tapRefusal';

// What is being pressed already was taken in time.
const rules = new CSSStyleSheet();
rules.replaceSync('[data-refuses-taps] :is(a, button, [tabindex]):not(:active) { pointer-events: none !important; }');
document.adoptedStyleSheets.push(rules);

/** In a browser the buttons let clicks through to what they stand on, which can still be scrolled and swiped. */
export const createTapBlocker: typeof createOnPhone = () => {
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
