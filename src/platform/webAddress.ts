/** What follows the path of an address may name a member, an amount or a search. Works on any text with addresses in it. */
export function withoutQueries(text: string): string {
  return text.replace(/(https?:\/\/[^\s?#]*)[?#]\S*/g, '$1');
}
