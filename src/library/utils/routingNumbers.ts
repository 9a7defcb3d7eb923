/** Valid ranges for the first two digits of a routing number. */
const PREFIXES = [
  [0, 12],
  [21, 32],
  [61, 72],
  [80, 80],
] as const;

const WEIGHTS = [3, 7, 1] as const;

/** True if the text is a valid US routing number. The last digit is a checksum. */
export function abaRoutingNumberIsValid(text = ''): boolean {
  if (!/^\d{9}$/.test(text) || Number(text) === 0) {
    return false;
  }
  const prefix = Number(text.slice(0, 2));
  const sum = [...text].reduce((total, digit, index) => total + Number(digit) * (WEIGHTS[index % 3] ?? 0), 0);
  return PREFIXES.some(([first, last]) => prefix >= first && prefix <= last) && sum % 10 === 0;
}
