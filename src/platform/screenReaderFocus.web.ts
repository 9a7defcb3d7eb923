import { isTextInputFocused } from './focusedField';

/** In a browser the screen reader follows the page's focus, which most elements only take when told that they may. */
export function focusScreenReader(element: unknown): void {
  if (element instanceof HTMLElement && !isTextInputFocused()) {
    // What takes it already stays within reach of the keyboard.
    if (element.tabIndex < 0) {
      element.tabIndex = -1;
    }
    element.focus();
  }
}
