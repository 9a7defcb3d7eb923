/*
 * Checks routing numbers in groups, each aimed at one reason to accept or reject.
 */
import { abaRoutingNumberIsValid } from './routingNumbers';

// The numbers with unassigned prefixes have correct checksums, so only the prefix rejects them:
// 130000129 gives 3+21+3+14+9 = 50. The typing errors keep prefix 21 and fail on the sum, 121 and
// 78.
test.each([
  ['of banks are valid', ['211370545', '120000126', '210000120', '320000120', '610000128', '720000128'], true],
  ['with leading zeros are valid', ['000000518'], true],
  ['of traveler’s checks are valid', ['800000129'], true],
  [
    'with an unassigned prefix are invalid',
    ['130000129', '200000127', '330000123', '600000125', '730000121', '810000122'],
    false,
  ],
  ['that consist of zeros are invalid', ['000000000'], false],
  ['with a typing error are invalid', ['211370546', '211307545'], false],
  ['with the wrong length are invalid', ['', '21137054', '2113705450'], false],
  ['with a letter are invalid', ['21137054O'], false],
])('routing numbers %s: %p', (_name, numbers, isValid) => {
  expect(numbers.map(abaRoutingNumberIsValid)).toEqual(numbers.map(() => isValid));
});
