/**
 * How many records a list has, of which a page has come. While the bank doesn't tell, there are more until a page is
 * empty.
 */
export function readTotal(meta: { total?: number } | undefined, page: readonly unknown[]): number {
  return meta?.total ?? (page.length > 0 ? Number.POSITIVE_INFINITY : 0);
}
