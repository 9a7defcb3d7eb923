/*
 * Runs `attachWarningsToRunProps` on a table of request options and compares the whole result, so
 * that a lost URL or an unexpected field fails too. Each row holds a name, the given options, the
 * warnings and the expected options.
 */
import type { RequestOptions } from './action';
import { attachWarningsToRunProps } from './idempotency';

const WARNINGS = [{ code: 'duplicate_payment' }, { code: 'low_balance' }];
/**
 * The key "K" doesn't match this pattern, so a row that expects it fails if the old key is kept.
 */
const UUID = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[\da-f]{4}-[\da-f]{12}$/;

test.each<[string, RequestOptions, typeof WARNINGS, RequestOptions]>([
  [
    'adds the warnings to the payload, with a new idempotency key',
    { payload: { amount: 1 }, idempotencyKey: 'K' },
    WARNINGS,
    { payload: { amount: 1, ignore_warnings: WARNINGS }, idempotencyKey: expect.stringMatching(UUID) },
  ],
  [
    'changes nothing without warnings',
    { payload: { amount: 1 }, idempotencyKey: 'K' },
    [],
    { payload: { amount: 1 }, idempotencyKey: 'K' },
  ],
  [
    'changes nothing if the payload already contains the warnings',
    { payload: { ignore_warnings: WARNINGS }, idempotencyKey: 'K' },
    WARNINGS,
    { payload: { ignore_warnings: WARNINGS }, idempotencyKey: 'K' },
  ],
  [
    'adds no idempotency key to a request without one',
    { payload: { amount: 1 } },
    WARNINGS,
    { payload: { amount: 1, ignore_warnings: WARNINGS } },
  ],
  ['changes nothing without a payload', { idempotencyKey: 'K' }, WARNINGS, { idempotencyKey: 'K' }],
])('attachWarningsToRunProps %s', (_name, options, warnings, expected) => {
  const given = { action: { url: 'transfers', options } };
  // A deep copy, because a reference would change along with `given` and hide a mutation of the
  // caller's payload.
  const before = structuredClone(given);
  expect(attachWarningsToRunProps(given, warnings)).toEqual({ action: { url: 'transfers', options: expected } });
  expect(given).toEqual(before);
});
