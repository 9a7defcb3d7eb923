/** The dash before the last digits of an account, as in "Checking - 3817". */
const DASH = / - (?=\S*\d)/g;

/** A line can break between a hyphen and a no-break space, but not next to U+FEFF. `\s` matches both characters. */
const NO_BREAK = '\ufeff\u00a0';

/** Keeps the last digits of an account on the same line as the dash before them. */
export function keepDashWithDigits(text: string): string {
  return text.replace(DASH, ` -${NO_BREAK}`);
}
