import { formatBankingWords } from './bankingWords';

type OptionalText = string | null | undefined;

/** Converts a key to a label: "interest_rate" becomes "Interest rate". */
export function humanize(
  text: OptionalText,
  { capitalizeFirst }: { capitalizeFirst?: boolean } = { capitalizeFirst: true },
): string {
  const spaced = (text ?? '').replace(/^[\s_]+|[\s_]+$/g, '').replace(/[\s_]+/g, ' ');
  return formatBankingWords(capitalizeFirst ? spaced.replace(/^[a-z]/, (letter) => letter.toUpperCase()) : spaced);
}

export function capitalizeFirstLetter(text: OptionalText): string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';
}

export function titlecase(text: OptionalText): string {
  return formatBankingWords((text ?? '').replace(/[\p{L}\p{N}_]\S*/gu, capitalizeFirstLetter));
}

/** A name in capitals of up to this length is probably an abbreviation. */
const LONGEST_ABBREVIATION = 5;

/**
 * Converts names in capitals or lower case to title case, except for words such as "AT&T". Names in mixed case, such as
 * "McDonald", stay unchanged.
 */
export function titlecaseUnlessMixedCase(text: OptionalText): string {
  const name = text ?? '';
  const isCapitals = name === name.toUpperCase() && name.length > LONGEST_ABBREVIATION;
  return isCapitals || name === name.toLowerCase()
    ? name.replace(/\S+/g, (word) => (/\p{L}&\p{L}/u.test(word) ? word : titlecase(word)))
    : name;
}

/** "HELLO WORLD" becomes "Hello World". */
export function capsToCamel(text: string): string {
  return text.toLowerCase().replace(/(^|\s)\S/g, (start) => start.toUpperCase());
}

/** "firstName" becomes "first_name". */
export function camelToSnake(text: string): string {
  return text.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
}

/** "first_name" becomes "firstName". */
export function snakeToCamel(text: string): string {
  return text.replace(/_([a-z])/g, (_match, letter: string) => letter.toUpperCase());
}

/** First half of an emoji's surrogate pair, which can't be displayed alone. */
const HALF_CHARACTER = /[\uD800-\uDBFF]$/;

export function truncate(text: OptionalText, length = 60, ending = '...'): string {
  return text && text.length > length ? text.slice(0, length).replace(HALF_CHARACTER, '') + ending : (text ?? '');
}

export function removeExtraSpaces(text: OptionalText): string {
  return (text ?? '').replace(/\s{2,}/g, ' ');
}

export function bullet(text: OptionalText): string {
  return text ? `• ${text}` : '';
}

/** Joins the items for use in a sentence: "checks, cards, and loans". */
export function humanReadableList(items: readonly string[]): string {
  return items.length > 2 ? `${items.slice(0, -1).join(', ')}, and ${items.at(-1)}` : items.join(' and ');
}

export function getApplicantFullName(applicant?: { first_name?: string; last_name?: string } | null): string {
  return [applicant?.first_name, applicant?.last_name].filter(Boolean).join(' ');
}

/** Converts each letter to a regional indicator symbol. Two of these symbols are displayed as a flag. */
export function getFlagEmoji(countryCode: string): string {
  return countryCode.toUpperCase().replace(/[A-Z]/g, (letter) => String.fromCodePoint(127397 + letter.charCodeAt(0)));
}

const ONES = [
  '',
  'one',
  'two',
  'three',
  'four',
  'five',
  'six',
  'seven',
  'eight',
  'nine',
  'ten',
  'eleven',
  'twelve',
  'thirteen',
  'fourteen',
  'fifteen',
  'sixteen',
  'seventeen',
  'eighteen',
  'nineteen',
];
const TENS = ['', '', 'twenty', 'thirty', 'forty', 'fifty', 'sixty', 'seventy', 'eighty', 'ninety'];

/** Spells out numbers from 1 to 99. Returns an empty string for 0, and digits for larger numbers. */
export function numberToText(value: number): string {
  const tens = TENS[Math.floor(value / 10)];
  return ONES[value] ?? (tens ? [tens, ONES[value % 10]].filter(Boolean).join('-') : String(value));
}

/** Returns "1st", "2nd", "3rd", "4th" or "11th", for example. */
export function ordinal(value: number): string {
  const isTeen = value % 100 >= 11 && value % 100 <= 13;
  return `${value}${(!isTeen && ['th', 'st', 'nd', 'rd'][value % 10]) || 'th'}`;
}

export function escapeRegExp(text: string): string {
  return text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
}

/** Adds the prefix of the design system's icons, unless the name already contains it. */
export function vdsIconPrepend(iconName: string): string {
  return !iconName || iconName.includes('velto-icon-') ? iconName : `velto-icon-${iconName}`;
}
