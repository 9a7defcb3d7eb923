/** Formats "2029-03-31" as "03/29". A `Date` could return the previous month in some time zones. */
export function formatExpiration(date: string): string {
  return date.replace(/^\d\d(\d\d)-(\d\d).*$/, '$2/$1');
}
