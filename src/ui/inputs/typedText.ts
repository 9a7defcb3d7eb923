import { type KeyboardTypeOptions, Platform } from 'react-native';

/** Arabic and Persian digits. The number pad of a phone in these languages types them. */
const OTHER_DIGITS = /[\u0660-\u0669\u06f0-\u06f9]/g;

/** Writes all digits as the bank reads them. */
export function toLatinDigits(text: string): string {
  // The code of each zero is a multiple of 16.
  return text.replace(OTHER_DIGITS, (digit) => String(digit.charCodeAt(0) % 16));
}

const SMART_PUNCTUATION = /[‘’“”—]/g;
const PLAIN_PUNCTUATION: Partial<Record<string, string>> = { '‘': "'", '’': "'", '“': '"', '”': '"', '—': '--' };

/** Reads a password that is in sight, where iPhones put other quotation marks and dashes in place of the typed ones. */
export function normalizePassword(text: string): string {
  return Platform.OS === 'ios' ? text.replace(SMART_PUNCTUATION, (mark) => PLAIN_PUNCTUATION[mark] ?? mark) : text;
}

/** Reads what was typed on such a keyboard. Free text, such as a username, keeps its own digits. */
export function normalizeTypedText(text: string, keyboard: KeyboardTypeOptions = 'default'): string {
  if (keyboard === 'default') {
    return text;
  }
  // Keyboards add a blank to the address that they suggest.
  return toLatinDigits(keyboard === 'email-address' ? text.trim() : text);
}
