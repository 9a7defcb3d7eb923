/**
 * What somebody wrote, without what their keyboard made of it: the blank behind a word that it suggested, and ’ for '. Whoever
 * compares names knows neither.
 */
export function toPlainText(text: string): string {
  return text.trim().replace(/[‘’]/g, "'");
}
