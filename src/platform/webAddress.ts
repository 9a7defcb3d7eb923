/** Removes the query string and fragment of each URL in a text. They may contain names, amounts or search terms. */
export function removeQueryStrings(text: string): string {
  return text.replace(/([a-z][a-z\d+.-]*:\/\/[^\s?#]*)[?#]\S*/gi, '$1');
}
