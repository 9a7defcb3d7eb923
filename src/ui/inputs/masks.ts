import {
  currencyToCents,
  type Dollars,
  formatUtils,
  isForeignPhoneNumber,
  miscUtils,
  phoneFormatter,
  toPlainText,
} from '@/library';
import { toLatinDigits } from './typedText';

/** The value that the parent passes to a masked input. Amounts are in dollars. */
export type MaskedInputValue = string | Dollars | Date | null | undefined;

/** The value that a masked input reports to its parent. An empty string while a date is incomplete. */
export type TypedValue = string | Date;

/** Converts between the value, the typed text without separators (`text`), and the text that the field shows. */
export interface Mask {
  /** Removes separators and invalid characters from the content of the field. */
  sanitizeText: (typed: string) => string;
  valueFromText: (text: string) => TypedValue;
  textFromValue: (value: MaskedInputValue) => string;
  /** Formats the text while the input has focus. */
  masked: (text: string) => string;
  /** Formats the text while the input has no focus. */
  formatted: (text: string) => string;
}

const digitsOf = (typed: string) => typed.replace(/\D/g, '');
const returnText = (text: string) => text;

const PLAIN: Mask = {
  sanitizeText: returnText,
  valueFromText: returnText,
  textFromValue: (value) => String(value ?? ''),
  masked: returnText,
  formatted: returnText,
};

/** Creates a mask for digits with separators: "123456789" becomes "123-45-6789" with positions 3 and 5. */
function createGroupedMask(maximumLength: number, separator: string, ...positions: number[]): Mask {
  const masked = (text: string) =>
    [0, ...positions]
      .map((start, index) => text.slice(start, positions[index]))
      .filter(Boolean)
      .join(separator);
  return { ...PLAIN, sanitizeText: (typed) => digitsOf(typed).slice(0, maximumLength), masked, formatted: masked };
}

/** Returns the date as MMDDYYYY, or an empty string if it is invalid. */
function formatDate(value: MaskedInputValue): string {
  return digitsOf(formatUtils.americanDatePadded(value));
}

/** Parses MMDDYYYY in the local time zone. Returns undefined if the date is incomplete or doesn't exist. */
function parseDate(text: string): Date | undefined {
  const [month, day, year] = [text.slice(0, 2), text.slice(2, 4), text.slice(4)].map(Number);
  const date = new Date(2000, 0, 1);
  date.setFullYear(year ?? 0, (month ?? 0) - 1, day);
  return text.length === 8 && formatDate(date) === text ? date : undefined;
}

const slashedDate = createGroupedMask(8, '/', 2, 4);

const dob: Mask = {
  ...slashedDate,
  // Adds leading zeros: "1/5/1990" becomes "01/05/1990". While the member types "1/1/", the text is "011/" at first,
  // and becomes "0101/".
  sanitizeText: (typed) => slashedDate.sanitizeText(typed.replace(/(?:\b|(?<=^\d\d))\d\//g, '0$&')),
  valueFromText: (text) => parseDate(text) ?? '',
  textFromValue: formatDate,
  formatted: (text) => formatUtils.longMonthDayYear(parseDate(text)) || slashedDate.masked(text),
};

/** Maximum number of digits, because JavaScript numbers are only exact up to 15 digits. */
const CURRENCY_DIGITS = 15;

function formatCurrency(text: string): string {
  return text && formatUtils.currency(currencyToCents(text));
}

/** Converts dollars to a string of cents: "12.30" becomes "1230". */
function toCentsDigits(value: MaskedInputValue): string {
  const text = String(value ?? '');
  const cents = miscUtils.dollarsToPennies(text);
  return text && !Number.isNaN(cents) ? String(cents) : '';
}

const currency: Mask = {
  sanitizeText: (typed) =>
    digitsOf(typed)
      .replace(/^0+(?=\d)/, '')
      .slice(0, CURRENCY_DIGITS),
  valueFromText: (text) => text && formatUtils.penniesToDollars(text).toFixed(2),
  textFromValue: toCentsDigits,
  masked: formatCurrency,
  formatted: formatCurrency,
};

/** Formats a US phone number as "(555) 123-4567" once it has six digits. */
export function maskedPhone(text: string): string {
  if (isForeignPhoneNumber(text)) {
    return text;
  }
  return digitsOf(text).replace(
    /^1*(\d{3})(\d{3})(\d{4})?/,
    (_number, area: string, exchange: string, line?: string) => `(${area}) ${exchange}${line ? `-${line}` : ''}`,
  );
}

/** Removes spaces, dashes and invisible characters, which are often copied together with a number. */
const removeSeparators = (typed: string) => toLatinDigits(typed).replace(/[\s\p{Pd}\p{Cf}]/gu, '');

/** Removes separators from a code of up to six digits. Any other text is a backup code, which keeps its dashes. */
export function parseVerificationCode(text: string): string {
  const bare = removeSeparators(text);
  return /^\d{0,6}$/.test(bare) ? bare : text.trim();
}

/** Removes the spaces and invisible characters that are often copied together with a member number. */
function readMemberNumber(text: string): string {
  return toLatinDigits(text)
    .replace(/\p{Cf}/gu, '')
    .trim();
}

const accountNumber = createGroupedMask(Number.POSITIVE_INFINITY, ' ', 6);
const maskAccountNumber = (text: string) => (text.includes('=') ? text : accountNumber.masked(text));

const MASKS = {
  dob,
  tin: createGroupedMask(9, '-', 3, 5),
  ein: createGroupedMask(9, '-', 2),
  currency,
  routing: createGroupedMask(9, '-', 4),
  accountNumber: {
    ...PLAIN,
    // Letters are kept, because some account numbers contain them.
    sanitizeText: removeSeparators,
    masked: maskAccountNumber,
    formatted: maskAccountNumber,
  },
  memberNumber: { ...PLAIN, valueFromText: readMemberNumber, formatted: readMemberNumber },
  zipCode: createGroupedMask(9, '-', 5),
  phone: {
    ...PLAIN,
    sanitizeText: (typed) => (isForeignPhoneNumber(typed) ? typed : digitsOf(typed).replace(/^1/, '').slice(0, 10)),
    masked: maskedPhone,
    formatted: phoneFormatter,
  },
  code: { ...PLAIN, valueFromText: parseVerificationCode, formatted: parseVerificationCode },
  /** Only the value is trimmed, not the typed text, so that the member can type a space between two words. */
  name: { ...PLAIN, valueFromText: toPlainText, formatted: toPlainText },
} satisfies Record<string, Mask>;

/** Returns the mask of a type. For an unknown type, the mask changes nothing. */
export function getMask(type = ''): Mask {
  return Object.hasOwn(MASKS, type) ? MASKS[type as keyof typeof MASKS] : PLAIN;
}

/** True if the member has typed an incomplete date, or one that doesn't exist. */
export function isInvalidDate(type: string | undefined, text: string): boolean {
  return type === 'dob' && text !== '' && !parseDate(text);
}
