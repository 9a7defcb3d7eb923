/*
 * Keyboard support for custom controls and dialogs in browsers. Both exported functions add a
 * `keydown` listener to the document and return a function that removes it. Open dialogs share the
 * `dialogs` stack: `trapFocus` adds its dialog at the end, and only the listener of the last one
 * reacts to keys.
 */
import type * as phone from './browserKeyboard';
import { isTextInputFocused } from './focusedField';

const TICKED = '[role="checkbox"], [role="radio"], [role="switch"], [role="menuitem"]';
const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex]';

function listen(target: Document | HTMLElement, type: string, listener: (event: Event) => void): () => void {
  // Listens in the capture phase, so it runs before handlers on elements inside `target`. Removal
  // needs the same `true`, or the listener would stay.
  target.addEventListener(type, listener, true);
  return () => target.removeEventListener(type, listener, true);
}

function listenToKeys(listener: (event: KeyboardEvent) => void): () => void {
  return listen(document, 'keydown', (event) => event instanceof KeyboardEvent && listener(event));
}

/** Browsers let the space bar press buttons, but not custom checkboxes, radio buttons, switches and menu items. */
export const pressWithSpaceKey: typeof phone.pressWithSpaceKey = () =>
  listenToKeys((event) => {
    const { target } = event;
    // Browsers already toggle real inputs with the space bar, so an extra click would toggle them
    // back.
    if (event.key === ' ' && target instanceof HTMLElement && !(target instanceof HTMLInputElement)) {
      if (target.matches(TICKED)) {
        // Keeps the space bar from also scrolling the page.
        event.preventDefault();
        target.click();
      }
    }
  });

/**
 * Returns elements in document order. The filter drops those with `tabindex="-1"`, which Tab
 * skips, and hidden ones.
 */
function findFocusable(dialog: HTMLElement): HTMLElement[] {
  return [...dialog.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) => element.tabIndex >= 0 && element.checkVisibility({ visibilityProperty: true }),
  );
}

/** Open dialogs, the topmost one last. */
const dialogs: HTMLElement[] = [];

export const trapFocus: typeof phone.trapFocus = (dialog, leave) => {
  if (!(dialog instanceof HTMLElement)) {
    return () => {};
  }
  dialogs.push(dialog);
  // Remembered now, so that the focus can return there when the dialog closes.
  const opener = document.activeElement;
  const release = listenToKeys((event) => {
    // Ignores keys while another dialog or screen, such as re-authentication, covers this dialog.
    if (dialogs.at(-1) !== dialog || dialog.closest('[aria-hidden="true"]')) {
      return;
    }
    if (event.key === 'Escape') {
      leave();
    } else if (event.key === 'Tab') {
      const elements = findFocusable(dialog);
      // With buttons A, B and C, Tab on C goes to A. With Shift the ends swap, so A goes to C.
      const [first, last] = event.shiftKey ? [elements.at(-1), elements[0]] : [elements[0], elements.at(-1)];
      const focused = document.activeElement;
      // Between the ends, the browser moves the focus itself. A focus outside the dialog is
      // brought back in.
      if (focused === last || !dialog.contains(focused)) {
        event.preventDefault();
        first?.focus();
      }
    }
  });
  return () => {
    release();
    dialogs.splice(dialogs.indexOf(dialog), 1);
    if (opener instanceof HTMLElement && !isTextInputFocused()) {
      opener.focus();
    }
  };
};
