import { type KeyboardTypeOptions, Platform } from 'react-native';

/** Arabic and Persian digits, which phones in these languages have on their number pad. */
const OTHER_DIGITS = /[\u0660-\u0669\u06f0-\u06f9]/g;

/** Converts Arabic and Persian digits to 0-9, which the bank expects. */
export function toLatinDigits(text: string): string {
  // The codes of the Arabic and the Persian zero are multiples of 16, so the remainder of a code is its digit.
  return text.replace(OTHER_DIGITS, (digit) => String(digit.charCodeAt(0) % 16));
}

const SMART_PUNCTUATION = /[‘’“”—]/g;
const PLAIN_PUNCTUATION: Partial<Record<string, string>> = { '‘': "'", '’': "'", '“': '"', '”': '"', '—': '--' };

/** Restores the plain quotation marks and dashes in a visible password, which iOS replaces with typographic ones. */
export function normalizePassword(text: string): string {
  return Platform.OS === 'ios' ? text.replace(SMART_PUNCTUATION, (mark) => PLAIN_PUNCTUATION[mark] ?? mark) : text;
}

/** Converts digits to 0-9, except on the default keyboard, because a username can contain Arabic digits. */
export function normalizeTypedText(text: string, keyboard: KeyboardTypeOptions = 'default'): string {
  if (keyboard === 'default') {
    return text;
  }
  // Keyboards add a space after a suggested email address.
  return toLatinDigits(keyboard === 'email-address' ? text.trim() : text);
}
