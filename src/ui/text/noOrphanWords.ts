import { getTextScale } from '@/ui/inputs/textScale';

const NO_BREAK_SPACE = '\u00a0';

/**
 * Number of characters that fit on a narrow line. Joining two words that are longer would break one of them in the
 * middle.
 */
const LINE_LENGTH = 18;

/**
 * Matches the last two words after at least one other word. The first needs a letter, which excludes Markdown list
 * markers.
 */
const LAST_TWO_WORDS = /([^\S\n]\S*\p{L}\S*)[^\S\n]+(\S+\s*)$/u;

/** Joins the last two words of a text with a no-break space, so that the last word is never alone on a line. */
export function noOrphanWords(text: string): string {
  return text.replace(LAST_TWO_WORDS, (words, first: string, last: string) =>
    words.trim().length * getTextScale() > LINE_LENGTH ? words : `${first}${NO_BREAK_SPACE}${last}`,
  );
}
