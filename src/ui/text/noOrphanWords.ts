const NO_BREAK_SPACE = '\u00a0';

/** A line's last two words after at least one other, the first of them with a letter: no mark of a Markdown list. */
const LAST_TWO_WORDS = /([^\S\n]\S*\p{L}\S*)[^\S\n]+(\S+\s*)$/u;

/** Keeps the last two words of a text together, so that the last never stands alone on a line. */
export function noOrphanWords(text: string): string {
  return text.replace(LAST_TWO_WORDS, `$1${NO_BREAK_SPACE}$2`);
}
