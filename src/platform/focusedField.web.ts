/** Nothing may take the focus from somebody who is in a field. */
export function isInField(): boolean {
  return Boolean(document.activeElement?.matches('input, textarea'));
}

/** Tells where in the window the field lies that is being edited, if there is one. */
export function measureFocusedField(report: (top: number, height: number) => void): void {
  const { activeElement } = document;
  if (activeElement?.matches('input, textarea')) {
    const { top, height } = activeElement.getBoundingClientRect();
    report(top, height);
  }
}

/** Is told whenever the member goes on to another field. Returns the function that ends it. */
export function onFieldChange(listener: () => void): () => void {
  document.addEventListener('focusin', listener);
  return () => document.removeEventListener('focusin', listener);
}
