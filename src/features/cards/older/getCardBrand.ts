/** Brands by the first digits of the card number. The first match wins, because some ranges overlap. */
const BRANDS: [brand: string, digits: RegExp][] = [
  ['uatp', /^1(?!800)/],
  ['amex', /^3[47]/],
  ['discover', /^(6011|64[4-9]|65)/],
  ['diners', /^3(0[0-59]|[689])/],
  ['mastercard', /^(5[1-5]|222[1-9]|22[3-9]|2[3-6]|27[01]|2720)/],
  ['dankort', /^(5019|4175|4571)/],
  ['instapayment', /^63[7-9]/],
  ['jcb15', /^(2131|1800)/],
  ['jcb', /^35/],
  ['maestro', /^(5[0678]|6304|67)/],
  ['mir', /^220[0-4]/],
  ['visa', /^4/],
  ['unionPay', /^(62|81)/],
];

export function getCardBrand(bin = ''): string {
  return BRANDS.find(([, digits]) => digits.test(bin))?.[0] ?? 'unknown';
}
