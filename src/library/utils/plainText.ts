/** Replaces curly apostrophes, which iPhones insert, with straight ones. */
export function withPlainApostrophes(text: string): string {
  return text.replace(/[‘’]/g, "'");
}

/** Removes surrounding spaces and replaces curly apostrophes, because a search with these characters finds nothing. */
export function toPlainText(text: string): string {
  return withPlainApostrophes(text.trim());
}
