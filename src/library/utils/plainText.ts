/** Returns the text with a plain apostrophe for each curly one, which iPhones type. */
export function withPlainApostrophes(text: string): string {
  return text.replace(/[‘’]/g, "'");
}

/**
 * What somebody wrote, without what their keyboard made of it: the blank behind a word that it suggested, and ’ for '. Whoever
 * compares names knows neither.
 */
export function toPlainText(text: string): string {
  return withPlainApostrophes(text.trim());
}
