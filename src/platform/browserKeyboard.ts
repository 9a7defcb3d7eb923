/** What phones do by themselves. */
export function pressWithSpaceKey(): () => void {
  return () => {};
}

/** The dialog in front has the keyboard to itself, and Escape leaves it. Returns what ends that. */
export function trapFocus(_dialog: unknown, _leave: () => void): () => void {
  return () => {};
}
