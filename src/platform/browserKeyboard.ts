/** Lets the space bar toggle checkboxes, switches and the like in browsers. Does nothing on phones. */
export function pressWithSpaceKey(): () => void {
  return () => {};
}

/**
 * In browsers, keeps the keyboard focus inside the topmost dialog, and calls `leave` when Escape is pressed. Returns a
 * function that releases the focus.
 */
export function trapFocus(_dialog: unknown, _leave: () => void): () => void {
  return () => {};
}
