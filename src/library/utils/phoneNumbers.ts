/** Writes the digits typed so far as "(555) 123-4567". A leading 1 is left away. */
export function phoneFormatter(text: string | null | undefined): string {
  if (!text) {
    return '';
  }
  const digits = text.replace(/\D/g, '');
  if (digits.length < 4) {
    return digits === '1' ? '' : `(${digits})`;
  }
  const local = digits.replace(/^1/, '');
  const start = `(${local.slice(0, 3)}) ${local.slice(3, 6)}`;
  return digits.length < 7 ? start : `${start}-${local.slice(6, 10)}`;
}

/** Gives the number as the server keeps it: "+15551234567". */
export function phoneUnformatter(text: string | null | undefined): string {
  const digits = (text ?? '').replace(/\D/g, '');
  if (digits.length < 10) {
    return digits;
  }
  return digits.length === 10 ? `+1${digits}` : `+${digits}`;
}
