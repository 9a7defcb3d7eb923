/** True if the number starts with a country code other than +1. */
export function isForeignPhoneNumber(text: string): boolean {
  return /^\s*\+(?!\s*1)/.test(text);
}

/** Formats the digits entered so far as "(555) 123-4567", without a leading 1. */
export function phoneFormatter(text: string | null | undefined): string {
  if (!text || isForeignPhoneNumber(text)) {
    return text ?? '';
  }
  const digits = text.replace(/\D/g, '');
  if (digits.length < 4) {
    return digits === '1' ? '' : `(${digits})`;
  }
  const local = digits.replace(/^1/, '');
  const start = `(${local.slice(0, 3)}) ${local.slice(3, 6)}`;
  return digits.length < 7 ? start : `${start}-${local.slice(6, 10)}`;
}

/** Formats a complete US phone number from the bank. Other numbers, such as "611", are returned unchanged. */
export function formatPhoneNumber(text: string): string {
  return /^(\+?1)?\d{10}$/.test(text.replace(/[\s().-]/g, '')) ? phoneFormatter(text) : text;
}

/** Converts a phone number to the server's format: "+15551234567". */
export function phoneUnformatter(text: string | null | undefined): string {
  const digits = (text ?? '').replace(/\D/g, '');
  if (digits.length < 10) {
    return digits;
  }
  return digits.length === 10 ? `+1${digits}` : `+${digits}`;
}
