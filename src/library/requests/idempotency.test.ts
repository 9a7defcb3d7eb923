import type { RequestOptions } from './action';
import { attachWarningsToRunProps } from './idempotency';

const WARNINGS = [{ code: 'duplicate_payment' }, { code: 'low_balance' }];
const UUID = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[\da-f]{4}-[\da-f]{12}$/;

test.each<[string, RequestOptions, typeof WARNINGS, RequestOptions]>([
  [
    'accepted warnings make it another payment',
    { payload: { amount: 1 }, idempotencyKey: 'K' },
    WARNINGS,
    { payload: { amount: 1, ignore_warnings: WARNINGS }, idempotencyKey: expect.stringMatching(UUID) },
  ],
  [
    'no warnings change nothing',
    { payload: { amount: 1 }, idempotencyKey: 'K' },
    [],
    { payload: { amount: 1 }, idempotencyKey: 'K' },
  ],
  [
    'warnings that were accepted before change nothing',
    { payload: { ignore_warnings: WARNINGS }, idempotencyKey: 'K' },
    WARNINGS,
    { payload: { ignore_warnings: WARNINGS }, idempotencyKey: 'K' },
  ],
  [
    'a request without a key gets none',
    { payload: { amount: 1 } },
    WARNINGS,
    { payload: { amount: 1, ignore_warnings: WARNINGS } },
  ],
  ['a request without a payload stays', { idempotencyKey: 'K' }, WARNINGS, { idempotencyKey: 'K' }],
])('%s', (_name, options, warnings, expected) => {
  const given = { action: { url: 'transfers', options } };
  const before = structuredClone(given);
  expect(attachWarningsToRunProps(given, warnings)).toEqual({ action: { url: 'transfers', options: expected } });
  expect(given).toEqual(before);
});
