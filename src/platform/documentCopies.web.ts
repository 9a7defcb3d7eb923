/** A browser needs no copies. */
export function deleteCachedFiles(): void {}
