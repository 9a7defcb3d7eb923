// A browser turns its window only while it fills the screen, so there is nothing to lock.

export async function lockPortrait(): Promise<void> {}

export async function unlockOrientations(): Promise<void> {}
