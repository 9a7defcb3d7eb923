import { abaRoutingNumberIsValid } from './routingNumbers';

test.each([
  ['that of a bank', ['211370545', '120000126', '210000120', '320000120', '610000128', '720000128'], true],
  ['one that begins with zeros', ['000000518'], true],
  ['that of traveler’s checks', ['800000129'], true],
  [
    'a beginning that no bank has',
    ['130000129', '200000127', '330000123', '600000125', '730000121', '810000122'],
    false,
  ],
  ['nine zeros', ['000000000'], false],
  ['a mistyped digit', ['211370546', '211307545'], false],
  ['another length', ['', '21137054', '2113705450'], false],
  ['a letter', ['21137054O'], false],
])('%s: %p may be routing numbers: %s', (_name, numbers, isValid) => {
  expect(numbers.map(abaRoutingNumberIsValid)).toEqual(numbers.map(() => isValid));
});
