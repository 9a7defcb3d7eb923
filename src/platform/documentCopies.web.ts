/** Browser builds save no copies of documents. */
export function deleteCachedFiles(): void {}
