/** Whether a number begins with the code of another country. */
export function isForeignPhoneNumber(text: string): boolean {
  return /^\s*\+(?!\s*1)/.test(text);
}

/** Writes the digits typed so far as "(555) 123-4567". A leading 1 is left away. */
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

/** Writes a number that the bank has. What isn't a whole one of the USA, such as "611", stays as it is. */
export function formatPhoneNumber(text: string): string {
  return /^(\+?1)?\d{10}$/.test(text.replace(/[\s().-]/g, '')) ? phoneFormatter(text) : text;
}

/** Gives the number as the server keeps it: "+15551234567". */
export function phoneUnformatter(text: string | null | undefined): string {
  const digits = (text ?? '').replace(/\D/g, '');
  if (digits.length < 10) {
    return digits;
  }
  return digits.length === 10 ? `+1${digits}` : `+${digits}`;
}
