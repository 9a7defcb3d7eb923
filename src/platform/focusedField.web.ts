/** Nothing may take the focus from somebody who is in a field. */
export function isTextInputFocused(): boolean {
  return Boolean(document.activeElement?.matches('input, textarea'));
}

/** Where in the window the field lies that is being edited, if there is one. */
export function measureFocusedField(): { top: number; bottom: number } | undefined {
  return isTextInputFocused() ? document.activeElement?.getBoundingClientRect() : undefined;
}

/** A browser makes its window smaller for a keyboard. */
export function getKeyboardHeight(): number {
  return 0;
}

/** Is told whenever the member goes on to another field. Returns the function that ends it. */
export function subscribeToFocusedField(listener: () => void): () => void {
  // Whatever moved when a button gets the focus would take the click from it.
  const tell = () => isTextInputFocused() && listener();
  document.addEventListener('focusin', tell);
  return () => document.removeEventListener('focusin', tell);
}
