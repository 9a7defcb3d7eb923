/** The dash before the last digits of an account, as in "Checking - 3817". */
const DASH = / - (?=\S*\d)/g;

/** A no-break space alone would allow a line break after the hyphen. U+FEFF prevents it. */
const NO_BREAK = '\ufeff\u00a0';

/** Keeps the last digits of an account on the same line as the dash before them. */
export function preventBreakAfterDash(text: string): string {
  return text.replace(DASH, ` -${NO_BREAK}`);
}
