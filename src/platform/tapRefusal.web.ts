import type { createTapBlocker as createOnPhone } from './tapRefusal';

// `:not(:active)` excludes a button that is already being pressed.
const rules = new CSSStyleSheet();
rules.replaceSync('[data-refuses-taps] :is(a, button, [tabindex]):not(:active) { pointer-events: none !important; }');
document.adoptedStyleSheets.push(rules);

/** Blocks taps on the buttons in a view with `pointer-events: none`. The content can still be scrolled and swiped. */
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
