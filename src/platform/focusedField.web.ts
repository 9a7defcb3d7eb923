export function isTextInputFocused(): boolean {
  return Boolean(document.activeElement?.matches('input, textarea'));
}

export function measureFocusedField(): { top: number; bottom: number } | undefined {
  return isTextInputFocused() ? document.activeElement?.getBoundingClientRect() : undefined;
}

/** Always 0, because browsers resize the window when the keyboard opens. */
export function getKeyboardHeight(): number {
  return 0;
}

/** Calls the listener when another text field gets the focus. */
export function subscribeToFocusedField(listener: () => void): () => void {
  // Only for text fields: moving a button while it is being clicked would cancel the click.
  const tell = () => isTextInputFocused() && listener();
  document.addEventListener('focusin', tell);
  return () => document.removeEventListener('focusin', tell);
}
