/*
 * Tests the transfer rules directly on the bank's objects, without HTTP. The schedule table checks
 * date calculation alone, and the other tests start from `openBank`, which creates a bank, sets
 * its clock to a fixed time and adds helpers. `send` turns refusals into return values, so a test
 * has to look at the result or at `made` to know whether money moved. `expectSoundBooks` then
 * checks the ledger as a whole.
 */
import type { Cents } from '@/library';
import { createBank } from '../../bank';
import { DAY_MS } from '../../server/clock';
import { HttpError } from '../../server/refusals';
import { getBalances } from '../accounts/ledger';
import type { TransferRequest } from './records';
import { findNextDay } from './schedule';

/**
 * A fixed time keeps the results independent of the day on which the tests run.
 */
const NOON = new Date('2026-01-31T12:00:00-05:00');

function openBank() {
  const { accounts, transfers, clock } = createBank();
  clock.set(NOON);
  // `more` is spread last, so it can override the defaults, including `instant`.
  const request = (amount: Cents, from_account_id: string, to_account_id: string, more = {}): TransferRequest => ({
    amount,
    from_account_id,
    to_account_id,
    agreement: true,
    instant: false,
    ...more,
  });
  return {
    ...transfers,
    request,
    clock,
    /** Returns the transfer, or the body of the error response. */
    send(...given: Parameters<typeof request>): object {
      try {
        return transfers.make('member-ada', request(...given));
      } catch (error) {
        return error instanceof HttpError ? error.body : Promise.reject(error);
      }
    },
    balance: (id: string) => {
      const account = accounts.get(id);
      // An unknown account, or one without an available balance, counts as 0.
      return (account && getBalances(account).available) ?? 0;
    },
    expectSoundBooks: () => {
      const { held, received, faulty } = accounts.sumUp();
      expect([held, faulty]).toEqual([received, []]);
    },
  };
}

// All schedules start on 31 January 2026. February has 28 days, so of the dates 28 to 31 only the
// 28th is left, while March uses the 31st. Two-week steps from the start give 14 and 28 February.
// `COUNT` includes the start date itself, and `UNTIL` includes its own day, so 7 February still
// happens.
test.each<[string, rule: string, earliest: string, days: (string | undefined)[]]>([
  [
    'on the 31st of each month uses the last day of a shorter month',
    'FREQ=MONTHLY;BYMONTHDAY=28,29,30,31;BYSETPOS=-1',
    '2026-02-01',
    ['2026-02-28', '2026-03-31'],
  ],
  [
    'on the 1st and 15th of each month includes both dates',
    'FREQ=MONTHLY;BYMONTHDAY=1,15',
    '2026-02-01',
    ['2026-02-01', '2026-02-15'],
  ],
  [
    'with an interval of two weeks skips every other week',
    'FREQ=WEEKLY;INTERVAL=2',
    '2026-02-01',
    ['2026-02-14', '2026-02-28'],
  ],
  [
    'with a count of two ends after two dates',
    'FREQ=DAILY;COUNT=2',
    '2026-01-31',
    ['2026-01-31', '2026-02-01', undefined],
  ],
  ['with an end date has no later dates', 'FREQ=WEEKLY;UNTIL=20260207', '2026-02-01', ['2026-02-07', undefined]],
  ['with an unsupported frequency has no dates', 'FREQ=HOURLY', '2026-02-01', [undefined]],
])('a schedule %s', (_name, rule, earliest, days) => {
  let after = earliest;
  for (const day of days) {
    expect(findNextDay(`DTSTART:20260131\nRRULE:${rule}`, after)).toBe(day);
    // The next search starts one day after the date found, or it would return the same date again.
    // Dates without a time are parsed as UTC, so the local time zone can't shift the day.
    after = day ? new Date(Date.parse(day) + DAY_MS).toISOString().slice(0, 10) : '';
  }
});

test('a transfer changes the balances of both accounts, and the ledger stays balanced', () => {
  const { send, balance, expectSoundBooks } = openBank();
  const before = [balance('ada-checking'), balance('ada-savings')];
  send(29, 'ada-checking', 'ada-savings');
  expect([balance('ada-checking'), balance('ada-savings')]).toEqual([(before[0] ?? 0) - 29, (before[1] ?? 0) + 29]);
  send(3000, 'ada-checking', 'ada-champlain', { instant: true });
  // 1.5% of 3000 cents is 45 cents, which is below the minimum fee, so 50 cents are charged on top
  // of the amount.
  expect(balance('ada-checking')).toBe((before[0] ?? 0) - 29 - 3000 - 50);
  send(2000, 'ada-champlain', 'ada-checking');
  expectSoundBooks();
});

// The argument types are inferred from `send`, so the rows follow its signature. The order of
// checks decides which error appears: accounts, limit, funds, then the receiving bank. The first
// row uses two accounts at this bank, where no limit applies, and so reaches the check of funds.
// The last row is one cent above the receiving bank's maximum of 50000.
test.each<
  [string, ReturnType<typeof openBank>['send'] extends (...given: infer Given) => unknown ? Given : never, object]
>([
  [
    'above the available balance',
    [99999999, 'ada-checking', 'ada-savings'],
    { errors: [{ code: 'insufficient_funds' }] },
  ],
  ['above the limit', [500001, 'ada-checking', 'ada-champlain'], { errors: [{ code: 'limit_exceeded' }] }],
  ["from another member's account", [100, 'tom-checking', 'ada-checking'], { errors: [{ code: 'invalid_accounts' }] }],
  ['from an account to itself', [100, 'ada-checking', 'ada-checking'], { errors: [{ code: 'invalid_accounts' }] }],
  [
    'above the maximum of the receiving bank for instant payments',
    [50001, 'ada-checking', 'ada-champlain', { instant: true }],
    { errors: [{ description: 'Instant transfer was rejected.' }] },
  ],
])('the bank rejects a transfer %s', (_name, given, refusal) => {
  const { send, made, expectSoundBooks } = openBank();
  expect(send(...given)).toMatchObject(refusal);
  // All checks run before the first booking, so a refusal must leave no trace.
  expect(made).toEqual([]);
  expectSoundBooks();
});

test('a transfer that leaves a low balance returns a warning, and succeeds once the warning is confirmed', () => {
  const { send, balance } = openBank();
  // Leaves 500 cents, below the 10000 at which the warning starts. The first attempt moves
  // nothing, so the same amount is still right for the second.
  const nearlyAll = balance('ada-checking') - 500;
  const more = { instant: undefined };
  const warnings = [{ code: 'low_balance', description: 'This leaves $5.00 in Everyday Checking.' }];
  expect(send(nearlyAll, 'ada-checking', 'ada-savings', more)).toMatchObject({ errors: [], warnings });
  const ignore_warnings = warnings;
  expect(send(nearlyAll, 'ada-checking', 'ada-savings', { ...more, ignore_warnings })).toHaveProperty('id');
});

test('a recurring transfer is made exactly once on each of its dates', () => {
  const { schedule, request, findScheduled, carryOutDue, clock, made, expectSoundBooks } = openBank();
  const recurring_rule = 'DTSTART:20260201\nRRULE:FREQ=MONTHLY;BYMONTHDAY=1;COUNT=3';
  schedule('member-ada', { ...request(1999, 'ada-checking', 'ada-savings'), recurring_rule });
  carryOutDue();
  expect(made).toEqual([]);
  // Midnight on 1 March is exactly when the second transfer is due, and that moment counts as due.
  // The first call makes the transfers of 1 February and 1 March. The second finds nothing,
  // because the next date is already 1 April.
  clock.set(new Date('2026-03-01T00:00:00-05:00'));
  carryOutDue();
  carryOutDue();
  expect(made.map(({ amount }) => amount)).toEqual([1999, 1999]);
  expect(findScheduled('member-ada')).toMatchObject([{ next_transfer_at: '2026-04-01T00:00:00.000-05:00' }]);
  // Only the transfer of 1 April is left. After it the count of three is used up, so the schedule
  // expires instead of continuing through the year.
  clock.set(new Date('2027-01-01T00:00:00-05:00'));
  carryOutDue();
  expect(made).toHaveLength(3);
  expect(findScheduled('member-ada')).toMatchObject([{ state: 'expired' }]);
  expectSoundBooks();
});

test('if the receiving bank rejects an instant transfer, the amount and the fee are refunded', () => {
  const { send, follow, expectOutcome, balance, expectSoundBooks } = openBank();
  const before = balance('ada-checking');
  // This must come before `send`, because the outcome is stored with the payment when it is made,
  // and then reset to `posted`.
  expectOutcome('rejected');
  const { payment_identification: id = '' } = send(10000, 'ada-checking', 'ada-champlain', { instant: true }) as {
    payment_identification?: string;
  };
  // The first call still returns the old state, but already refunds 10000 cents and the fee of
  // 150. The third call shows that the refund isn't repeated, which would raise the balance above
  // `before`.
  expect([1, 2, 3].map(() => follow('member-ada', id).state)).toEqual(['awaiting_response', 'rejected', 'rejected']);
  expect(balance('ada-checking')).toBe(before);
  expectSoundBooks();
});

test('the ledger stays balanced after thousands of transfers', () => {
  const { send, made, expectSoundBooks } = openBank();
  for (let count = 0; count < 5000; count += 1) {
    // Alternating the direction keeps both balances within 100 cents of where they began, so funds
    // never run out.
    const accounts: [string, string] = count % 2 ? ['ada-checking', 'ada-savings'] : ['ada-savings', 'ada-checking'];
    send(100, ...accounts);
  }
  // `send` doesn't throw on a refusal, so only this count proves that every transfer was made.
  expect(made).toHaveLength(5000);
  expectSoundBooks();
});
