/** A browser needs no copies. */
export function deleteDocumentCopies(): void {}
