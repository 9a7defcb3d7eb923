/** The first two digits tell what kind of bank it is. Other numbers were never given out. */
const PREFIXES = [
  [0, 12],
  [21, 32],
  [61, 72],
  [80, 80],
] as const;

const WEIGHTS = [3, 7, 1] as const;

/** Whether American banks can have this number. Its ninth digit is made of the others, so that a mistyped one is noticed. */
export function abaRoutingNumberIsValid(text = ''): boolean {
  if (!/^\d{9}$/.test(text) || Number(text) === 0) {
    return false;
  }
  const prefix = Number(text.slice(0, 2));
  const sum = [...text].reduce((total, digit, index) => total + Number(digit) * (WEIGHTS[index % 3] ?? 0), 0);
  return PREFIXES.some(([first, last]) => prefix >= first && prefix <= last) && sum % 10 === 0;
}
