export function isPossiblyAnAmexCardNumber(digits: string): boolean {
  return /^3[47]\d*$/.test(digits);
}

export function isPossiblyADinersClubCardNumber(text: string): boolean {
  return /^(3[0689]\d{0,17}|55\d{0,14})$/.test(text.replace(/\D/g, ''));
}

/** Groups the entered digits as they are printed on the card. Adds a space as soon as a group is complete. */
export function formatCardNumber(text: string): string {
  const digits = text.replace(/\D/g, '');
  const isGroupedInThree = isPossiblyAnAmexCardNumber(digits) || isPossiblyADinersClubCardNumber(digits);
  return isGroupedInThree
    ? digits.replace(/^(\d{4})(\d{6})?/, (_start, first: string, second = '') => `${first} ${second && `${second} `}`)
    : digits.slice(0, 12).replace(/\d{4}/g, '$& ') + digits.slice(12);
}
