/** The dash before the last digits of an account, and the blank between them. */
const DASH = / - (?=\S*\d)/g;

/** Of these two, the first has no width. Together they read, and are found, as one blank. */
const NO_BREAK = '\ufeff\u00a0';

/** Keeps the last digits of an account on one line with their dash. */
export function keepLastWordsTogether(text: string): string {
  return text.replace(DASH, ` -${NO_BREAK}`);
}
