/** What follows the path of an address may name a member, an amount or a search. */
export function withoutQuery(address: string): string {
  return address.replace(/[?#].*$/s, '');
}
