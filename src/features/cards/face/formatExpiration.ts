/** The month as it stands on a card: "03/29" for 2029-03-31. Nothing reads it as a time, which some zones move to February. */
export function formatExpiration(date: string): string {
  return date.replace(/^\d\d(\d\d)-(\d\d).*$/, '$2/$1');
}
