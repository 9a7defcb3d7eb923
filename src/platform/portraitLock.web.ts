// Browsers can only lock the orientation in full-screen mode, so these functions do nothing.

export async function lockPortrait(): Promise<void> {}

export async function unlockOrientations(): Promise<void> {}
