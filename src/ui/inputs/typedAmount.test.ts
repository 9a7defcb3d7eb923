import { type Cents, formatUtils } from '@/library';
import { parseTypedAmount } from './typedAmount';

test.each<[string, text: string, isInDollars: boolean, Cents | undefined]>([
  ['the first digit is a cent', '5', false, 5],
  ['a digit at the end moves the others up', '$0.050', false, 50],
  ['deleting the last digit moves them down', '$5.0', false, 50],
  ['nothing left is zero', '', false, 0],
  ['a digit in the middle counts where it stands', '$1,9234.56', false, 1923456],
  ['a minus sign goes', '-$5.001', false, 5001],
  ['Arabic and Persian digits count', '$0.00\u0665\u06f0', false, 50],
  ['whole dollars end in dollars', '$1,2345', true, 1234500],
  ['whole dollars lose their last digit', '$1,23', true, 12300],
  ['no whole dollars left', '$', true, 0],
  ['the last digit that can be kept', '$7,036,874,417,766.4', false, 70368744177664],
  ['the largest amount', '$70,368,744,177,664.00', false, 7036874417766400],
  ['a digit too many is refused', '$70,368,744,177,664.01', false, undefined],
  ['many digits too many are refused', '9'.repeat(400), false, undefined],
])('%s', (_name, text, isInDollars, expected) => {
  expect(parseTypedAmount(text, isInDollars)).toBe(expected);
});

test('up to the largest amount every cent is shown', () => {
  const amount = 7036874417766399;
  expect(parseTypedAmount(formatUtils.currency(amount))).toBe(amount);
});
