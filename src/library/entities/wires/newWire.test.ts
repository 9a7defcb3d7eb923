/*
 * Checks what a wire sends to the server: how the memo and the third address line are cut, which
 * country applies if none is given, and that a retry repeats the first request. The memo and
 * address cases read the payload straight from `API.submit`, with no request sent, while the retry
 * test mocks the HTTP client.
 */
import { apiHttpClient } from '../../http/ApiHttpClass';
import { Wire } from '../../models/Wire';
import { cents } from '../../utils/money';
import { API } from './api';
import { formatMemos } from './formatMemos';
import type { WireFormValues } from './newWire';
import { WireRecipient } from './WireRecipient';
import { readWireRecipient } from './wire';

const WIRE: WireFormValues = {
  accountId: 'checking',
  amount: cents(123456),
  name: 'Otter Creek Boats',
  streetAddress: '8 Sugarhouse Lane',
  city: 'Springfield',
  state: 'IL',
  zipCode: '62704',
  country: 'US',
  accountNumber: '30770014',
  routingNumber: '011600062',
  wireReason: '',
};

/**
 * Exactly 35 characters: 26 letters, a space and 8 digits.
 */
const LINE = 'abcdefghijklmnopqrstuvwxyz 12345678';

test.each([
  ['no text', undefined, ['', '', '', '']],
  ['one character more than a line', `${LINE}9`, [LINE, '9', '', '']],
  ['the maximum length', LINE.repeat(4), [LINE, LINE, LINE, LINE]],
])('a wire memo with %s is split into four lines and joined again', (_name, memo, lines) => {
  const payload = API.submit({ ...WIRE, memo }).options?.payload;
  const [memo_1, memo_2, memo_3, memo_4] = lines;
  expect(payload).toMatchObject({ memo_1, memo_2, memo_3, memo_4 });
  // In the second case `9` is shorter than a line, so it gets a trailing space, which the final
  // trim removes. The full line before it gets none, so no gap appears in the text.
  expect(formatMemos({ id: '', memo_1, memo_2, memo_3, memo_4 })).toBe(memo ?? '');
});

// In the last case the city takes 28 characters and `, IL ` takes 5, which leaves room for two
// digits of the postal code.
test.each([
  ['contains city, state, postal code and country', {}, 'Springfield, IL 62704 US'],
  ['contains the United States if no country is given', { country: '' }, 'Springfield, IL 62704 US'],
  ['is truncated to 35 characters', { city: 'Mooselookmeguntic Plantation' }, 'Mooselookmeguntic Plantation, IL 62'],
])('the third address line of a wire %s', (_name, changes, line) => {
  expect(API.submit({ ...WIRE, ...changes }).options?.payload).toMatchObject({
    amount: 123456,
    beneficiary_address_2: '',
    beneficiary_address_3: line,
  });
});

test('the country of a wire recipient defaults to the United States', () => {
  const address = { street_address: '8 Sugarhouse Lane', city: 'Barre', country_code: null };
  // The null country passes the reader, and the `WireRecipient` constructor then drops it, so the
  // default of `Address` applies.
  const recipient = WireRecipient.deserialize(readWireRecipient({ id: 'mill', address }));
  expect(recipient.address.toString()).toBe('8 Sugarhouse Lane, Barre, US');
});

test('a wire is retried with the same idempotency key after a lost response', async () => {
  const fetch = jest
    .spyOn(apiHttpClient, 'fetch')
    .mockRejectedValueOnce('Network request failed')
    .mockResolvedValue({});
  const wire = Wire.deserialize({ id: '', amount: cents(2500) });
  // Both submits use the same `Wire` object, and the second call must equal the first, key
  // included.
  await expect(wire.submit()).rejects.toBe('Network request failed');
  await wire.submit();
  const [lost, repeated] = fetch.mock.calls;
  expect(lost).toMatchObject(['wires', { headers: { 'Idempotency-Key': expect.any(String) } }, { amount: 2500 }]);
  expect(repeated).toEqual(lost);
});
