// Browsers can only lock the orientation in full-screen mode, so both functions do nothing.

export async function lockPortrait(): Promise<void> {}

export async function unlockOrientations(): Promise<void> {}
