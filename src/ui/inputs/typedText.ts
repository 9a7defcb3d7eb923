import type { KeyboardTypeOptions } from 'react-native';

/** Arabic and Persian digits. The number pad of a phone in these languages types them. */
const OTHER_DIGITS = /[\u0660-\u0669\u06f0-\u06f9]/g;

/** Writes all digits as the bank reads them. */
export function toLatinDigits(text: string): string {
  // The code of each zero is a multiple of 16.
  return text.replace(OTHER_DIGITS, (digit) => String(digit.charCodeAt(0) % 16));
}

/** Reads what was typed on such a keyboard. Free text, such as a username, keeps its own digits. */
export function readTypedText(text: string, keyboard: KeyboardTypeOptions = 'default'): string {
  if (keyboard === 'default') {
    return text;
  }
  // Keyboards add a blank to the address that they suggest.
  return toLatinDigits(keyboard === 'email-address' ? text.trim() : text);
}
