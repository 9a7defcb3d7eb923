/** A browser needs no copies. */
export function deleteLeftFiles(): void {}
