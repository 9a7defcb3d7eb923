import { isTextInputFocused } from './focusedField';

/** Moves the keyboard focus to the element, because screen readers in browsers follow it. */
export function focusScreenReader(element: unknown): void {
  if (element instanceof HTMLElement && !isTextInputFocused()) {
    // A `tabIndex` of -1 makes an element focusable by scripts only. Elements in the tab order keep their index.
    if (element.tabIndex < 0) {
      element.tabIndex = -1;
    }
    element.focus();
  }
}
