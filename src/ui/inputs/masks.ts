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

/** What an owner gives a masked input. An amount is in dollars. */
export type MaskedInputValue = string | Dollars | Date | null | undefined;

/** What the owner gets: the empty text while what is typed is no whole value yet. */
export type TypedValue = string | Date;

/** How one kind of number is typed, kept and shown. The "text" is what the member typed, without any decoration. */
export interface Mask {
  /** Leaves what belongs to the number. */
  sanitizeText: (typed: string) => string;
  valueFromText: (text: string) => TypedValue;
  textFromValue: (value: MaskedInputValue) => string;
  /** While the input is focused. */
  masked: (text: string) => string;
  /** While it isn't. */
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

/** Digits with a separator after some of them, each shown once a further digit follows. */
function createGroupedMask(maximumLength: number, separator: string, ...positions: number[]): Mask {
  const masked = (text: string) =>
    [0, ...positions]
      .map((start, index) => text.slice(start, positions[index]))
      .filter(Boolean)
      .join(separator);
  return { ...PLAIN, sanitizeText: (typed) => digitsOf(typed).slice(0, maximumLength), masked, formatted: masked };
}

/** The digits of a date as Americans write it: MMDDYYYY. */
function formatDate(value: MaskedInputValue): string {
  return digitsOf(formatUtils.americanDatePadded(value));
}

/** The local day of eight digits. A day that the calendar doesn't have gives none. */
function parseDate(text: string): Date | undefined {
  const [month, day, year] = [text.slice(0, 2), text.slice(2, 4), text.slice(4)].map(Number);
  const date = new Date(2000, 0, 1);
  date.setFullYear(year ?? 0, (month ?? 0) - 1, day);
  return text.length === 8 && formatDate(date) === text ? date : undefined;
}

const slashedDate = createGroupedMask(8, '/', 2, 4);

const dob: Mask = {
  ...slashedDate,
  // Of "1/5/1990" the slashes tell where the month and the day end. That of the month may not be shown yet: "011/".
  sanitizeText: (typed) => slashedDate.sanitizeText(typed.replace(/(?:\b|(?<=^\d\d))\d\//g, '0$&')),
  valueFromText: (text) => parseDate(text) ?? '',
  textFromValue: formatDate,
  formatted: (text) => formatUtils.longMonthDayYear(parseDate(text)) || slashedDate.masked(text),
};

/** More cents than this couldn't be kept exactly. */
const CURRENCY_DIGITS = 15;

function formatCurrency(text: string): string {
  return text && formatUtils.currency(currencyToCents(text));
}

/** The digits of the cents that a dollar amount has. */
function unmaskDollars(value: MaskedInputValue): string {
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
  textFromValue: unmaskDollars,
  masked: formatCurrency,
  formatted: formatCurrency,
};

/** Shows a phone number as "(555) 123-4567" from its sixth digit on. */
export function maskedPhone(text: string): string {
  if (isForeignPhoneNumber(text)) {
    return text;
  }
  return digitsOf(text).replace(
    /^1*(\d{3})(\d{3})(\d{4})?/,
    (_number, area: string, exchange: string, line?: string) => `(${area}) ${exchange}${line ? `-${line}` : ''}`,
  );
}

/** Drops what numbers are only written with: blanks, dashes, and the invisible marks that are copied along. */
const removeSeparators = (typed: string) => toLatinDigits(typed).replace(/[\s\p{Pd}\p{Cf}]/gu, '');

/**
 * Returns the digits of a code that was sent, which has at most six. A longer code, or one with letters, is a printed backup
 * code, whose dashes belong to it.
 */
export function parseVerificationCode(text: string): string {
  const bare = removeSeparators(text);
  return /^\d{0,6}$/.test(bare) ? bare : text.trim();
}

/** Returns a member number as it was typed, without the spaces and invisible marks that are copied along with it. */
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
  /** What others know somebody or something by. The blanks between words are still to be typed. */
  name: { ...PLAIN, valueFromText: toPlainText, formatted: toPlainText },
} satisfies Record<string, Mask>;

/** The mask of a type; for any other text, one that changes nothing. */
export function getMask(type = ''): Mask {
  return Object.hasOwn(MASKS, type) ? MASKS[type as keyof typeof MASKS] : PLAIN;
}

/** Whether something was typed for a date that is none: not yet, or in no calendar. */
export function isInvalidDate(type: string | undefined, text: string): boolean {
  return type === 'dob' && text !== '' && !parseDate(text);
}
