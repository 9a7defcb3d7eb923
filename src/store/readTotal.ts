/**
 * Returns the total number of records in a paginated list. If the bank doesn't send it, more pages are expected until
 * one is empty.
 */
export function readTotal(meta: { total?: number } | undefined, page: readonly unknown[]): number {
  return meta?.total ?? (page.length > 0 ? Number.POSITIVE_INFINITY : 0);
}
