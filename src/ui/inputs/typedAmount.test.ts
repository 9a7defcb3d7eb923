/*
 * Checks that the digits of an edited amount alone decide its value, wherever the edit left the
 * separators, and that amounts above the limit are rejected.
 */
import { type Cents, formatUtils } from '@/library';
import { parseTypedAmount } from './typedAmount';

// In whole dollars, "$1,2345" is read as 12345 dollars, which is 1234500 cents. In cents, "$0.050"
// is read as the digits 50.
test.each<[string, text: string, isInDollars: boolean, Cents | undefined]>([
  ['a single digit is a number of cents', '5', false, 5],
  ['a digit typed at the end shifts the other digits to the left', '$0.050', false, 50],
  ['deleting the last digit shifts the other digits to the right', '$5.0', false, 50],
  ['an empty text is 0', '', false, 0],
  ['a digit typed in the middle keeps its position', '$1,9234.56', false, 1923456],
  ['a minus sign is ignored', '-$5.001', false, 5001],
  ['Arabic and Persian digits are converted', '$0.00\u0665\u06f0', false, 50],
  ['a digit typed after whole dollars is added to the dollars', '$1,2345', true, 1234500],
  ['deleting the last digit of whole dollars changes the dollars', '$1,23', true, 12300],
  ['whole dollars without digits are 0', '$', true, 0],
  ['the maximum without its last two digits is accepted', '$7,036,874,417,766.4', false, 70368744177664],
  ['the maximum amount is accepted', '$70,368,744,177,664.00', false, 7036874417766400],
  ['one cent more than the maximum is rejected', '$70,368,744,177,664.01', false, undefined],
  ['a number with hundreds of digits is rejected', '9'.repeat(400), false, undefined],
])('parseTypedAmount: %s', (_name, text, isInDollars, expected) => {
  // `toBe` tells a rejected amount (undefined) from an empty one (0).
  expect(parseTypedAmount(text, isInDollars)).toBe(expected);
});

test('the largest amounts are formatted and parsed without losing a cent', () => {
  // One cent below the largest accepted amount, 7036874417766400, so a rounding error in either
  // direction would show.
  const amount = 7036874417766399;
  expect(parseTypedAmount(formatUtils.currency(amount))).toBe(amount);
});
