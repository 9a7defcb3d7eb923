/*
 * Checks the validation messages, recurrence rules, display texts and permissions of
 * `TransferSchedule` against a frozen clock and three accounts. `transfer` builds a valid transfer
 * of $400 from checking to savings for today, and each case overrides just the fields that it is
 * about. The cases that depend on calendar days run inside `inEachTimeZone`, because a day that is
 * right in one zone can be off by one in another.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { Account } from './Account';
import type { AccountRecord } from './AccountRecord';
import { TransferSchedule } from './TransferSchedule';
import { User } from './User';

/**
 * Taken from the constructor, so the cases stop compiling if its fields change.
 */
type Fields = ConstructorParameters<typeof TransferSchedule>[0];

/**
 * The id doubles as the name, which is why expected texts say "Transfer from checking".
 * `available` is in cents.
 */
function account(id: string, source: AccountRecord['source'], available: number): Account {
  return Account.deserialize({ id, source, type: 'deposit', name: id, balances: { available } });
}

/**
 * Checking holds 50000 cents, so $500.00 is the highest amount that passes a balance check. The
 * external account holds 0, so an accepted pull from it also shows that its balance isn't checked.
 */
const accounts = [
  account('checking', 'institution', 50000),
  account('savings', 'institution', 0),
  account('other', 'external', 0),
];

/**
 * Has to be the same day as the frozen clock below. It is also the last day of a month, which the
 * monthly case relies on.
 */
const TODAY = '2026-03-31';

/**
 * `fields` is spread last, so a case can also blank out a default, such as with an empty date.
 */
const transfer = (fields: Fields = {}) =>
  new TransferSchedule({
    amount: 400,
    from_account_id: 'checking',
    to_account_id: 'savings',
    frequency: 'Once',
    start_date: TODAY,
    accounts,
    ...fields,
  });

// Months count from 0 in this constructor, so 2 is March and the local day equals `TODAY`.
beforeEach(() => {
  // Late in the evening, when it can already be the next day in UTC.
  jest.useFakeTimers({ now: new Date(2026, 2, 31, 23, 30) });
});

// Restores the real clock so that the frozen one doesn't leak out of a test.
afterEach(() => jest.useRealTimers());

/**
 * Each of these replaces one side of the default transfer with the external account, so the other
 * side stays internal.
 */
const PUSH = { to_account_id: 'other' };
const PULL = { from_account_id: 'other' };
/**
 * A week after `TODAY`, so the transfer is scheduled and the checks for immediate transfers don't
 * apply.
 */
const LATER = { start_date: '2026-04-07' };
const BALANCE = "Transfer amount cannot exceed source account's available balance.";
const exceeds = (rest: string) => `This amount exceeds ${rest}.`;

// The expected message is null for a valid transfer. The first case has two errors, an unknown
// account and an empty amount, and so pins down that the accounts are checked first. Limits are in
// dollars, like the amounts.
test.each<[string, Fields, message: string | null]>([
  [
    'rejects an unknown destination account',
    { to_account_id: 'gone', amount: '' },
    'Please select valid source and destination accounts.',
  ],
  ['rejects an amount of 0', { amount: '$0.00' }, 'Please enter a valid transfer amount.'],
  ['rejects a missing frequency', { frequency: '' }, 'Please select a transfer frequency.'],
  ['rejects a missing date', { start_date: '' }, 'Please select a transfer date.'],
  ['accepts the whole balance', { amount: '$500.00' }, null],
  ['rejects an amount above the balance', { amount: '$500.01' }, BALANCE],
  ['accepts a scheduled transfer above the balance', { amount: 501, ...LATER }, null],
  ['accepts an ACH push above the balance if there are no limits', { ...PUSH, amount: 501 }, null],
  [
    "rejects an ACH push above the user's own limit",
    { ...PUSH, useBusinessVerbiage: true, limitsAsFloat: { ach_push: 500, organization_user_ach_push: 300 } },
    exceeds('your remaining external transfer push limit of $300.00'),
  ],
  [
    "rejects an ACH push above the company's limit",
    { ...PUSH, useBusinessVerbiage: true, limitsAsFloat: { ach_push: 200, organization_user_ach_push: 300 } },
    exceeds("your company's remaining external transfer push limit of $200.00"),
  ],
  [
    'accepts a scheduled ACH push above the limit and the balance',
    { ...PUSH, ...LATER, amount: 501, limitsAsFloat: { ach_push: 1 } },
    null,
  ],
  [
    'rejects a scheduled ACH push above the balance if the institution checks it',
    { ...PUSH, ...LATER, amount: 501, limitsAsFloat: { ach_push: 1 }, achUseAvailableBalanceForScheduledPush: true },
    BALANCE,
  ],
  ['accepts an ACH pull of exactly the limit', { ...PULL, amount: 1000, limitsAsFloat: { ach_pull: 1000 } }, null],
  [
    'rejects an ACH pull above the limit',
    { ...PULL, amount: 1000.01, limitsAsFloat: { ach_pull: 1000 } },
    exceeds('your remaining external transfer pull limit of $1,000.00'),
  ],
])('validateTransferAmount %s', (_name, fields, message) => {
  expect(transfer(fields).validateTransferAmount()).toBe(message);
});

// Cents become dollars and then cents again, which is inexact in floating point: 0.29 * 100 gives
// 28.999999999999996. Cutting off the fraction instead of rounding would lose a cent for 29, 820
// and 1999.
test.each([0, 29, 820, 1999, 123456])('an amount of %s cents in a record is sent back unchanged', (amount) => {
  expect(TransferSchedule.deserialize({ amount }, accounts).immediatePayload().amount).toBe(amount);
});

// The EXDATE line makes `rrulestr` return a set instead of a single rule, so this covers the
// unwrapping in `parseRule`.
test('a recurrence rule with an excluded date keeps its frequency', () => {
  const recurring_rule = 'DTSTART:20260305\nRRULE:FREQ=MONTHLY;BYMONTHDAY=5\nEXDATE:20260405';
  expect(TransferSchedule.deserialize({ recurring_rule }, accounts).frequency).toBe('Monthly');
});

inEachTimeZone(() => {
  // The last column is the rule after "DTSTART:". For the 31st, the rule offers days 28 to 31 and
  // BYSETPOS=-1 picks the last one that exists, such as April 30.
  test.each<[string, Fields, isImmediate: boolean, rule: string]>([
    ['for today is immediate', {}, true, '20260331\nRRULE:FREQ=DAILY;INTERVAL=1;COUNT=1'],
    [
      'for yesterday is immediate, and its rule starts today',
      { start_date: '2026-03-30' },
      true,
      '20260331\nRRULE:FREQ=DAILY;INTERVAL=1;COUNT=1',
    ],
    ['for tomorrow is scheduled', { start_date: '2026-04-01' }, false, '20260401\nRRULE:FREQ=DAILY;COUNT=1'],
    [
      'that repeats monthly from the 31st is scheduled for the last day of each month',
      { frequency: 'Monthly' },
      false,
      '20260331\nRRULE:FREQ=MONTHLY;BYMONTHDAY=28,29,30,31;BYSETPOS=-1',
    ],
  ])('a transfer %s', (_name, fields, isImmediate, rule) => {
    const { frequency, start_date } = transfer(fields);
    expect(TransferSchedule.isImmediateOneTimeTransfer(frequency, start_date)).toBe(isImmediate);
    // Immediate transfers are checked here too, because a scheduled transfer that is moved to
    // today still needs a rule.
    expect(transfer(fields).scheduledPayload().recurring_rule).toBe(`DTSTART:${rule}`);
  });

  test("a scheduled transfer shows the bank's dates in every time zone, and its direction for each account", () => {
    // The next transfer is at midnight five hours behind UTC. Further west that moment is still
    // April 4, so formatting it in the local zone would show the wrong day.
    const record = {
      from_account_id: 'checking',
      to_account_id: 'savings',
      amount: 123450,
      recurring_rule: 'DTSTART:20260305\nRRULE:FREQ=MONTHLY;BYMONTHDAY=5;COUNT=3',
      next_transfer_at: '2026-04-05T00:00:00-05:00',
    };
    const stored = TransferSchedule.deserialize(record, accounts);
    // Expects local midnight on March 5, not midnight in UTC.
    expect(stored.start_date).toEqual(new Date(2026, 2, 5));
    // Savings is the destination, hence "from" and the plus sign. The end date is empty despite
    // COUNT=3, because this record has no company.
    expect(stored.displayForAccount({ id: 'savings' })).toEqual({
      frequency: 'Monthly',
      next: 'Next transfer: April 5, 2026',
      endDateText: '',
      description: 'Transfer from checking',
      amount: '+$1,234.50',
    });
    expect(stored.displayData({ id: 'checking' })).toMatchObject({ direction: 'outgoing', amount: '-$1,234.50' });
    // A company name turns the transfer into a payment, which does show its end: three monthly
    // runs from March 5 end on May 5. The amount keeps its minus sign even though there is no
    // destination account.
    const payment = TransferSchedule.deserialize({ ...record, to_account_id: null, company_name: 'Mill' }, accounts);
    expect(payment.displayForAccount({ id: 'checking' })).toMatchObject({
      next: 'Next payment: April 5, 2026',
      endDateText: 'Ends: May 5, 2026',
      amount: '-$1,234.50',
    });
  });
});

// A rule that can't be read must not make `deserialize` throw. The empty amount becomes null, not
// 0.
test('a scheduled transfer with an invalid recurrence rule has no frequency', () => {
  const { frequency, is_recurring, amount } = TransferSchedule.deserialize({ amount: '', recurring_rule: 'often' }, []);
  expect([frequency, is_recurring, amount]).toEqual(['', false, null]);
});

test.each<[string, Fields, features: Record<string, boolean>, isEditable: boolean]>([
  ['between internal accounts can be edited', {}, { edit_scheduled_transfers: true, internal_transfers: true }, true],
  [
    "between internal accounts can't be edited if internal transfers are disabled",
    {},
    { edit_scheduled_transfers: true },
    false,
  ],
  ["to an external account can't be edited if ACH is disabled", PUSH, { edit_scheduled_transfers: true }, false],
  ['to an external account can be edited if ACH is enabled', PUSH, { edit_scheduled_transfers: true, ach: true }, true],
  [
    "with an unknown account can't be edited",
    { to_account_id: 'gone' },
    { edit_scheduled_transfers: true, ach: true },
    false,
  ],
])('a scheduled transfer %s', (_name, fields, features, isEditable) => {
  expect(transfer(fields).isEditable(features)).toBe(isEditable);
  // No features are enabled here, so deletion is allowed through the user check alone, even if an
  // account is unknown.
  expect(transfer(fields).isDeletable({}, new User({ id: 'ada' }))).toBe(true);
});
