/*
 * Checks how amounts, rates, labels and names become display text, and that amounts survive the
 * conversion from dollars to cents and back. Where a table calls the function in its rows, the
 * test only compares two texts, and its title shows the actual result. The round trip also
 * connects two modules: `miscUtils` must be able to read an amount that `formatUtils` has written.
 */
import { formatUtils } from './formatUtils';
import { miscUtils } from './miscUtils';

/**
 * Taken out of its object, `currency` is called without a receiver, so it must not depend on
 * `this`.
 */
const { currency } = formatUtils;

// Amounts are in cents unless `hasDecimal` is set. Null counts as zero, but undefined gives an
// empty text. Truncating cuts off the cents without rounding, so 123499 becomes "$1,234".
test.each([
  ['an amount in cents', currency(123456), '$1,234.56'],
  ['an amount of more than a million dollars', currency(123456789), '$1,234,567.89'],
  ['a negative amount', currency(-500), '-$5.00'],
  ['the absolute value of a negative amount', currency(-500, { absoluteValue: true }), '$5.00'],
  ['a positive amount with its sign', currency(500, { hasSign: true }), '+$5.00'],
  ['an amount in dollars', currency('4.35', { hasDecimal: true }), '$4.35'],
  ['an amount without cents', currency(123499, { truncate: true }), '$1,234'],
  ['an amount without a currency symbol', currency(1999, { currency: '' }), '19.99'],
  ['null', currency(null), '$0.00'],
  ['undefined', currency(undefined), ''],
  ['an interest rate', formatUtils.percent(0.0525), '5.25%'],
])('%s is formatted as "%s"', (_name, text, expected) => {
  expect(text).toBe(expected);
});

// These amounts include ones that are inexact in floating point: 1.1 * 100 is 110.00000000000001
// and 4.35 * 100 is 434.99999999999994, so the result has to be rounded to whole cents.
test.each([
  [4.35, 435],
  [19.99, 1999],
  [1.1, 110],
  [1234.56, 123456],
])('%d dollars are converted to %d cents and back', (dollars, cents) => {
  expect(formatUtils.dollarsToPennies(dollars)).toBe(cents);
  expect(formatUtils.penniesToDollars(cents)).toBe(dollars);
  // For 123456 cents the text is "$1,234.56", so the currency symbol and the thousands separator
  // must be ignored when it is read.
  expect(miscUtils.dollarsToPennies(currency(cents))).toBe(cents);
});

// The emoji takes up two UTF-16 units, the third and fourth of the text, so cutting after three
// would leave half a character, and it is dropped as a whole. In snake case, an underscore before
// a digit is kept.
test.each([
  ['a key', formatUtils.humanize('_monthly_ach__limit_'), 'Monthly ACH limit'],
  ['a key inside a sentence', formatUtils.humanize('interest_rate', {}), 'interest rate'],
  ['a text with banking terms', formatUtils.titlecase('regulation cc of the ucc-1'), 'Regulation CC Of The UCC-1'],
  ['a text without banking terms', formatUtils.titlecase('card search'), 'Card Search'],
  [
    'a text with accented letters',
    formatUtils.titlecase('estado de cuenta único ÑUÑOA'),
    'Estado De Cuenta Único Ñuñoa',
  ],
  [
    'a name in capitals',
    formatUtils.titlecaseUnlessMixedCase('AT&T WIRELESS OF VERMONT LLC'),
    'AT&T Wireless Of Vermont LLC',
  ],
  ['a name in lower case', formatUtils.titlecaseUnlessMixedCase('city power & light'), 'City Power & Light'],
  ['an abbreviation', formatUtils.titlecaseUnlessMixedCase('AT&T'), 'AT&T'],
  ['a name in mixed case', formatUtils.titlecaseUnlessMixedCase('McDonald & sons'), 'McDonald & sons'],
  ['a text in capitals', formatUtils.capsToCamel('HELLO WORLD'), 'Hello World'],
  ['a field name in snake case', formatUtils.snakeToCamel('street_address_2'), 'streetAddress_2'],
  ['a truncated text', formatUtils.truncate('abcdef', 3), 'abc...'],
  ['a text that is truncated inside an emoji', formatUtils.truncate('ab🏖cdef', 3), 'ab...'],
  ['a list with one item', formatUtils.humanReadableList(['checks']), 'checks'],
  ['a list with two items', formatUtils.humanReadableList(['checks', 'cards']), 'checks and cards'],
  ['a list with three items', formatUtils.humanReadableList(['checks', 'cards', 'loans']), 'checks, cards, and loans'],
  ['the country code "us"', formatUtils.getFlagEmoji('us'), '🇺🇸'],
  ['the number 20', formatUtils.numberToText(20), 'twenty'],
  ['the number 42', formatUtils.numberToText(42), 'forty-two'],
  ['the number 100', formatUtils.numberToText(100), '100'],
])('%s is formatted as "%s"', (_name, text, expected) => {
  expect(text).toBe(expected);
});
