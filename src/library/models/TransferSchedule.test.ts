import { inEachTimeZone } from 'testing/timeZones';
import { Account } from './Account';
import type { AccountRecord } from './AccountRecord';
import { TransferSchedule } from './TransferSchedule';
import { User } from './User';

type Fields = ConstructorParameters<typeof TransferSchedule>[0];

function account(id: string, source: AccountRecord['source'], available: number): Account {
  return Account.deserialize({ id, source, type: 'deposit', name: id, balances: { available } });
}

const accounts = [
  account('checking', 'institution', 50000),
  account('savings', 'institution', 0),
  account('other', 'external', 0),
];

const TODAY = '2026-03-31';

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

beforeEach(() => {
  // Late in the evening, when the server's day is not everybody's.
  jest.useFakeTimers({ now: new Date(2026, 2, 31, 23, 30) });
});

afterEach(() => jest.useRealTimers());

const PUSH = { to_account_id: 'other' };
const PULL = { from_account_id: 'other' };
const LATER = { start_date: '2026-04-07' };
const BALANCE = "Transfer amount cannot exceed source account's available balance.";
const exceeds = (rest: string) => `This amount exceeds ${rest}.`;

test.each<[string, Fields, message: string | null]>([
  [
    'no destination and no amount',
    { to_account_id: 'gone', amount: '' },
    'Please select valid source and destination accounts.',
  ],
  ['no amount', { amount: '$0.00' }, 'Please enter a valid transfer amount.'],
  ['no frequency', { frequency: '' }, 'Please select a transfer frequency.'],
  ['no date', { start_date: '' }, 'Please select a transfer date.'],
  ['the whole balance', { amount: '$500.00' }, null],
  ['more than the balance', { amount: '$500.01' }, BALANCE],
  ['more than the balance, later', { amount: 501, ...LATER }, null],
  ['a push without limits', { ...PUSH, amount: 501 }, null],
  [
    'a push above the own limit',
    { ...PUSH, useBusinessVerbiage: true, limitsAsFloat: { ach_push: 500, organization_user_ach_push: 300 } },
    exceeds('your remaining external transfer push limit of $300.00'),
  ],
  [
    "a push above the company's limit",
    { ...PUSH, useBusinessVerbiage: true, limitsAsFloat: { ach_push: 200, organization_user_ach_push: 300 } },
    exceeds("your company's remaining external transfer push limit of $200.00"),
  ],
  ['a later push above the balance', { ...PUSH, ...LATER, amount: 501, limitsAsFloat: { ach_push: 1 } }, null],
  [
    'a later push above the balance, which counts',
    { ...PUSH, ...LATER, amount: 501, limitsAsFloat: { ach_push: 1 }, achUseAvailableBalanceForScheduledPush: true },
    BALANCE,
  ],
  ['a pull of the limit', { ...PULL, amount: 1000, limitsAsFloat: { ach_pull: 1000 } }, null],
  [
    'a pull above the limit',
    { ...PULL, amount: 1000.01, limitsAsFloat: { ach_pull: 1000 } },
    exceeds('your remaining external transfer pull limit of $1,000.00'),
  ],
])('the check of %s', (_name, fields, message) => {
  expect(transfer(fields).validateTransferAmount()).toBe(message);
});

test.each([0, 29, 820, 1999, 123456])('%s cents come back as they went', (amount) => {
  expect(TransferSchedule.deserialize({ amount }, accounts).immediatePayload().amount).toBe(amount);
});

test('a transfer of which one day is left out keeps its frequency', () => {
  const recurring_rule = 'DTSTART:20260305\nRRULE:FREQ=MONTHLY;BYMONTHDAY=5\nEXDATE:20260405';
  expect(TransferSchedule.deserialize({ recurring_rule }, accounts).frequency).toBe('Monthly');
});

inEachTimeZone(() => {
  test.each<[string, Fields, isImmediate: boolean, rule: string]>([
    ['once today', {}, true, '20260331\nRRULE:FREQ=DAILY;INTERVAL=1;COUNT=1'],
    [
      'once on the day that ended meanwhile',
      { start_date: '2026-03-30' },
      true,
      '20260331\nRRULE:FREQ=DAILY;INTERVAL=1;COUNT=1',
    ],
    ['once tomorrow', { start_date: '2026-04-01' }, false, '20260401\nRRULE:FREQ=DAILY;COUNT=1'],
    [
      'monthly from the 31st',
      { frequency: 'Monthly' },
      false,
      '20260331\nRRULE:FREQ=MONTHLY;BYMONTHDAY=28,29,30,31;BYSETPOS=-1',
    ],
  ])('%s', (_name, fields, isImmediate, rule) => {
    const { frequency, start_date } = transfer(fields);
    expect(TransferSchedule.isImmediateOneTimeTransfer(frequency, start_date)).toBe(isImmediate);
    expect(transfer(fields).scheduledPayload().recurring_rule).toBe(`DTSTART:${rule}`);
  });

  test('a stored transfer reads the same from each account, on the days that the bank wrote', () => {
    const record = {
      from_account_id: 'checking',
      to_account_id: 'savings',
      amount: 123450,
      recurring_rule: 'DTSTART:20260305\nRRULE:FREQ=MONTHLY;BYMONTHDAY=5;COUNT=3',
      next_transfer_at: '2026-04-05T00:00:00-05:00',
    };
    const stored = TransferSchedule.deserialize(record, accounts);
    expect(stored.start_date).toEqual(new Date(2026, 2, 5));
    expect(stored.displayForAccount({ id: 'savings' })).toEqual({
      frequency: 'Monthly',
      next: 'Next transfer: April 5, 2026',
      endDateText: '',
      description: 'Transfer from checking',
      amount: '+$1,234.50',
    });
    expect(stored.displayData({ id: 'checking' })).toMatchObject({ direction: 'outgoing', amount: '-$1,234.50' });
    const payment = TransferSchedule.deserialize({ ...record, to_account_id: null, company_name: 'Mill' }, accounts);
    expect(payment.displayForAccount({ id: 'checking' })).toMatchObject({
      next: 'Next payment: April 5, 2026',
      endDateText: 'Ends: May 5, 2026',
      amount: '-$1,234.50',
    });
  });
});

test('a record without a readable rule is still a transfer', () => {
  const { frequency, is_recurring, amount } = TransferSchedule.deserialize({ amount: '', recurring_rule: 'often' }, []);
  expect([frequency, is_recurring, amount]).toEqual(['', false, null]);
});

test.each<[string, Fields, features: Record<string, boolean>, isEditable: boolean]>([
  ['between own accounts', {}, { edit_scheduled_transfers: true, internal_transfers: true }, true],
  ['that the institution doesn’t offer', {}, { edit_scheduled_transfers: true }, false],
  ['elsewhere without ACH', PUSH, { edit_scheduled_transfers: true }, false],
  ['elsewhere with ACH', PUSH, { edit_scheduled_transfers: true, ach: true }, true],
  ['with an account that has gone', { to_account_id: 'gone' }, { edit_scheduled_transfers: true, ach: true }, false],
])('editing a transfer %s', (_name, fields, features, isEditable) => {
  expect(transfer(fields).isEditable(features)).toBe(isEditable);
  expect(transfer(fields).isDeletable({}, new User({ id: 'ada' }))).toBe(true);
});
