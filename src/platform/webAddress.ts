/** What follows the path of an address may name a member, an amount or a search. Works on any text with addresses in it. */
export function removeQueryStrings(text: string): string {
  return text.replace(/([a-z][a-z\d+.-]*:\/\/[^\s?#]*)[?#]\S*/gi, '$1');
}
