/** Replaces curly apostrophes, which iPhones insert, with straight ones. */
export function withPlainApostrophes(text: string): string {
  return text.replace(/[‘’]/g, "'");
}

/** Removes the spaces and curly apostrophes that keyboards insert, because a search with them finds nothing. */
export function toPlainText(text: string): string {
  return withPlainApostrophes(text.trim());
}
