import { getTextScale } from '@/ui/inputs/textScale';

const NO_BREAK_SPACE = '\u00a0';

/** How many letters fit on a narrow line. Two words that are longer together would break in the middle of one. */
const LINE_LENGTH = 18;

/** A line's last two words after at least one other, the first of them with a letter: no mark of a Markdown list. */
const LAST_TWO_WORDS = /([^\S\n]\S*\p{L}\S*)[^\S\n]+(\S+\s*)$/u;

/** Keeps the last two words of a text together, so that the last never stands alone on a line. */
export function noOrphanWords(text: string): string {
  return text.replace(LAST_TWO_WORDS, (words, first: string, last: string) =>
    words.trim().length * getTextScale() > LINE_LENGTH ? words : `${first}${NO_BREAK_SPACE}${last}`,
  );
}
