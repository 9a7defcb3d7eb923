/*
 * Checks how phone numbers, card numbers and addresses are formatted and validated, and the
 * helpers that shorten signed URLs and split arrays. Phone numbers have a table for each
 * direction: typed input is grouped while it is still incomplete, a number from the bank is
 * regrouped only if it is a complete US number, and a displayed number is reduced to digits for
 * the server.
 */
import { miscUtils } from './miscUtils';
import { formatPhoneNumber } from './phoneNumbers';
import { formatAddress } from './postalAddresses';

// In "1555123", the leading 1 is dropped as the country code, and the hyphen appears as soon as
// the second group is complete. In "155512345678", the digit after the tenth is cut off.
test.each([
  ['', ''],
  ['1', ''],
  ['12', '(12)'],
  ['1234', '(234) '],
  ['55512', '(555) 12'],
  ['1555123', '(555) 123-'],
  ['555-123-4567', '(555) 123-4567'],
  ['+1 555 123 4567', '(555) 123-4567'],
  ['155512345678', '(555) 123-4567'],
  ['+44 20 7946 0958', '+44 20 7946 0958'],
])('the input "%s" for a phone number is formatted as "%s"', (typed, shown) => {
  expect(miscUtils.phoneFormatter(typed)).toBe(shown);
});

test.each([
  ['+18025550114', '(802) 555-0114'],
  ['442079460958', '442079460958'],
  ['555-0114', '555-0114'],
  ['1-800-MAPLE', '1-800-MAPLE'],
])('the phone number %s from the bank is displayed as %s', (number, shown) => {
  expect(formatPhoneNumber(number)).toBe(shown);
});

// Ten digits get "+1" and eleven digits that start with 1 get "+", but seven digits are sent
// without a country code.
test.each([
  ['(555) 123-4567', '+15551234567'],
  ['1 (555) 123-4567', '+15551234567'],
  ['123-4567', '1234567'],
])('the phone number %s is sent to the server as %s', (shown, sent) => {
  expect(miscUtils.phoneUnformatter(shown)).toBe(sent);
});

// A complete group is followed by a space at once, except the last one, so a full number has no
// space at its end. Numbers starting with 37 or 30 are grouped as four digits, six digits and the
// rest.
test.each([
  ['4111', '4111 '],
  ['4111111111111111', '4111 1111 1111 1111'],
  ['3782', '3782 '],
  ['378282246310005', '3782 822463 10005'],
  ['30569309025904', '3056 930902 5904'],
])('the card number %s is formatted as "%s"', (typed, shown) => {
  expect(miscUtils.formatCardNumber(typed)).toBe(shown);
});

const FIRST_LINE = 'Address must not be a P.O. Box';
const SECOND_LINE = 'Line 2 must not be a P.O. Box';

// Only the first line is required. The last three texts begin with or contain "Po" as part of a
// longer word, which must not count as a P.O. box.
test.each([
  ['', 'Must be filled in', undefined],
  ['PO Box 12', FIRST_LINE, SECOND_LINE],
  ['p. o. box 12', FIRST_LINE, SECOND_LINE],
  ['Postal Office 3', FIRST_LINE, SECOND_LINE],
  ['12 Portland Ave', undefined, undefined],
  ['Pool House', undefined, undefined],
  ['Pod 4', undefined, undefined],
])(
  'the text "%s" has the error %j as first address line, and %j as second line',
  (line, firstLineFault, secondLineFault) => {
    expect(miscUtils.validateStreetAddress(line)).toBe(firstLineFault);
    expect(miscUtils.validateStreetAddressTwo(line)).toBe(secondLineFault);
  },
);

// A field that contains only spaces counts as empty, so it leaves no stray comma or space.
test('a formatted address omits empty lines and has a hyphen in a nine-digit ZIP code', () => {
  const address = { street_address: '1 Main St', street_address_2: ' ', city: 'Burlington', region_code: 'VT' };
  expect(formatAddress({ ...address, postal_code: ' ' })).toBe('1 Main St, Burlington, VT');
  expect(formatAddress({ ...address, postal_code: '054011234' })).toBe('1 Main St, Burlington, VT 05401-1234');
});

test('an address with a P.O. box is valid if P.O. boxes are allowed', () => {
  expect(miscUtils.validateStreetAddress('PO Box 12', true)).toBeUndefined();
  expect(miscUtils.validateStreetAddressTwo('PO Box 12', true)).toBeUndefined();
});

// The result keeps the query but not the host or version. The second URL has nothing after "a/",
// so it gives null.
test('getSignedUrl returns the path of a signed URL, or null if the signature is incomplete', () => {
  expect(miscUtils.getSignedUrl('https://bank.example/v1/signed_urls/a/b?c=d')).toBe('signed_urls/a/b?c=d');
  expect(miscUtils.getSignedUrl('https://bank.example/v1/signed_urls/a/')).toBeNull();
});

test('shardArrayByChunkSize puts the remaining items into a shorter last chunk', () => {
  expect(miscUtils.shardArrayByChunkSize([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
});
