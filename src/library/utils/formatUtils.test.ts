import { formatUtils } from './formatUtils';
import { miscUtils } from './miscUtils';

const { currency } = formatUtils;

test.each([
  ['cents', currency(123456), '$1,234.56'],
  ['millions', currency(123456789), '$1,234,567.89'],
  ['a debt', currency(-500), '-$5.00'],
  ['a debt without its sign', currency(-500, { absoluteValue: true }), '$5.00'],
  ['a credit with its sign', currency(500, { hasSign: true }), '+$5.00'],
  ['dollars', currency('4.35', { hasDecimal: true }), '$4.35'],
  ['whole dollars', currency(123499, { truncate: true }), '$1,234'],
  ['no symbol', currency(1999, { currency: '' }), '19.99'],
  ['null', currency(null), '$0.00'],
  ['a missing amount', currency(undefined), ''],
  ['a rate', formatUtils.percent(0.0525), '5.25%'],
])('%s as money', (_name, text, expected) => {
  expect(text).toBe(expected);
});

test.each([
  [4.35, 435],
  [19.99, 1999],
  [1.1, 110],
  [1234.56, 123456],
])('%d dollars are whole cents, there and back', (dollars, cents) => {
  expect(formatUtils.dollarsToPennies(dollars)).toBe(cents);
  expect(formatUtils.penniesToDollars(cents)).toBe(dollars);
  expect(miscUtils.dollarsToPennies(currency(cents))).toBe(cents);
});

test.each([
  ['a key', formatUtils.humanize('_monthly_ach__limit_'), 'Monthly ACH limit'],
  ['a key inside a sentence', formatUtils.humanize('interest_rate', {}), 'interest rate'],
  ['a regulation', formatUtils.titlecase('regulation cc of the ucc-1'), 'Regulation CC Of The UCC-1'],
  ['part of a word', formatUtils.titlecase('card search'), 'Card Search'],
  [
    'other letters than English ones',
    formatUtils.titlecase('estado de cuenta único ÑUÑOA'),
    'Estado De Cuenta Único Ñuñoa',
  ],
  ['a name in capitals', formatUtils.lowerAllCaps('AT&T WIRELESS OF VERMONT LLC'), 'AT&T Wireless Of Vermont LLC'],
  ['a name in lower case', formatUtils.lowerAllCaps('city power & light'), 'City Power & Light'],
  ['an abbreviation', formatUtils.lowerAllCaps('AT&T'), 'AT&T'],
  ['a name with capitals inside', formatUtils.lowerAllCaps('McDonald & sons'), 'McDonald & sons'],
  ['capitals', formatUtils.capsToCamel('HELLO WORLD'), 'Hello World'],
  ['a field name of the server', formatUtils.snakeToCamel('street_address_2'), 'streetAddress_2'],
  ['a long text', formatUtils.truncate('abcdef', 3), 'abc...'],
  ['a long text with an emoji at its cut', formatUtils.truncate('ab🏖cdef', 3), 'ab...'],
  ['one item', formatUtils.humanReadableList(['checks']), 'checks'],
  ['two items', formatUtils.humanReadableList(['checks', 'cards']), 'checks and cards'],
  ['three items', formatUtils.humanReadableList(['checks', 'cards', 'loans']), 'checks, cards, and loans'],
  ['a flag', formatUtils.getFlagEmoji('us'), '🇺🇸'],
  ['twenty', formatUtils.numberToText(20), 'twenty'],
  ['forty-two', formatUtils.numberToText(42), 'forty-two'],
  ['a hundred', formatUtils.numberToText(100), '100'],
])('%s in words', (_name, text, expected) => {
  expect(text).toBe(expected);
});
