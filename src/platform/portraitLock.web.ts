/** A browser turns its window only while it fills the screen, so there is nothing to lock. */
export function lockPortrait(): void {}
