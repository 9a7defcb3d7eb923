/*
 * Checks what the selectors derive from a filled store. Each test creates its own store,
 * dispatches responses as the application would receive them, and reads the result through a
 * selector, so no state passes from one test to the next. Most inputs are deliberately out of
 * order or include an entry that must be left out. The opening hours are tested in several time
 * zones, because they depend on the phone's local time.
 */
import { createTestStore } from 'testing/renderApp';
import { inEachTimeZone } from 'testing/timeZones';
import { accountsActions } from '@/library';
import { actions as institutionActions } from '@/library/entities/institution/slice';
import { actions as transactionActions } from '../slices/transactions';
import { receiveHolidays, receiveSchedule, receiveThreads } from './actionCreators';
import {
  activeAccounts,
  allThreadsByDate,
  externalAccountsOrderedByState,
  hasMoreTransactions,
  institutionDomain,
  institutionUrl,
  nextOpenAt,
  secret,
  threadsForMonth,
  token,
  transactionLimits,
  transactionsForMonth,
} from './selectors';

const internal = (id: string) => ({ id, name: id, source: 'institution' });
/**
 * The name doubles as the id, so the expected lists can be read without a lookup.
 */
const external = (name: string, state: string) => ({ id: name, name, source: 'external', state });

test('while no member is signed in, the token is undefined and the secret is empty', () => {
  const state = createTestStore().getState();
  expect([token(state), secret(state)]).toEqual([undefined, '']);
});

test('external accounts are sorted by verification state, then by name', () => {
  const { dispatch, getState } = createTestStore();
  const accounts = [
    external('Zeta', 'pending'),
    external('Beta', 'verified'),
    external('Alpha', 'failed'),
    internal('own'),
    external('Gamma', 'active'),
  ];
  dispatch(accountsActions.receive({ accounts }));
  // Forwards the optional argument exactly as given, so that `names()` tests the selector's
  // default.
  const names = (...given: boolean[]) => externalAccountsOrderedByState(getState(), ...given).map(({ name }) => name);
  // Sorting by name alone would put Alpha first. The states rank as active, verified, failed,
  // pending, and the internal account "own" is left out.
  expect(names()).toEqual(['Gamma', 'Beta', 'Alpha', 'Zeta']);
  // Passing false leaves out the pending account.
  expect(names(false)).toEqual(['Gamma', 'Beta', 'Alpha']);
});

test('accounts with the newest transactions are listed first, and external accounts are excluded', () => {
  const { dispatch, getState } = createTestStore();
  const ids = () => activeAccounts(getState()).map(({ id }) => id);
  dispatch(accountsActions.receive({ accounts: [...'abcd'].map(internal).concat(external('x', 'active')) }));
  // Without transactions, the accounts keep their given order, and the list ends after three.
  expect(ids()).toEqual(['a', 'b', 'c']);
  // Creates transaction 9 for the external account x, and 8 and 7 for d.
  const booked = [...'xdd'].map((account_id, index) => ({ id: String(9 - index), account_id, amount: 1 }));
  dispatch(transactionActions.receive({ transactions: booked }));
  // d moves to the front and appears once despite its two transactions. x is missing although it
  // has the newest one, and a and b fill the remaining places in their old order.
  expect(ids()).toEqual(['d', 'a', 'b']);
});

test('transactionLimits and transactionsForMonth ignore transactions that are older than the last loaded page', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(accountsActions.receive({ accounts: [internal('a')] }));
  const book = (id: string, settled_at: string | null) => ({
    id,
    account_id: 'a',
    amount: 1,
    settled_at,
    created_at: '2024-03-31T23:59:00Z',
  });
  // This response belongs to account a alone, so transaction 1 doesn't extend the range loaded for
  // the list of all accounts.
  dispatch(transactionActions.receive({ transactions: [book('1', '2024-03-01T00:00:00Z')] }, [{ id: 'a' }]));
  dispatch(
    transactionActions.receive({ transactions: [book('9', null), book('5', '2024-04-01T00:00:00Z')], links: {} }),
  );
  // The general page reaches from 9 to 5. Transaction 1 is stored but lies beyond that page, where
  // newer ones could still be missing.
  expect(transactionLimits(getState())).toMatchObject({ newest: { id: '9' }, oldest: { id: '5' } });
  // Months count from 1, so 3 is March. Transaction 5 was created in March but settled in April,
  // and the settlement date decides. Transaction 9 isn't settled, so its creation date counts.
  expect(transactionsForMonth(getState(), 2024, 3).map(({ id }) => id)).toEqual(['9']);
  // The response for account a named no further page, while none has been received for b.
  expect(hasMoreTransactions(getState(), { id: 'a' })).toBe(false);
  expect(hasMoreTransactions(getState(), { id: 'b' })).toBe(true);
});

test('open threads are sorted before closed threads', () => {
  const { dispatch, getState } = createTestStore();
  const threads = [
    { id: 'old', state: 'open', updated_at: '2024-03-01' },
    { id: 'closed', state: 'closed', updated_at: '2024-03-09' },
    { id: 'new', state: 'open', updated_at: '2024-04-02' },
  ];
  dispatch(receiveThreads({ threads }));
  // The closed thread comes last although it is newer than "old", so the state takes precedence
  // over the date.
  expect(allThreadsByDate(getState()).map(({ id }) => id)).toEqual(['new', 'old', 'closed']);
  // "closed" was also updated in March but is left out, because the selection by month contains
  // open threads alone.
  expect(threadsForMonth(getState(), 2024, 3).map(({ id }) => id)).toEqual(['old']);
});

test.each([
  [undefined, ''],
  ['bank.example', 'https://www.bank.example'],
  ['www.bank.example', 'https://www.bank.example'],
  ['http://bank.example', 'http://bank.example'],
])('for the domain %s, the URL of the website is %s', (main_domain, expected) => {
  const { dispatch, getState } = createTestStore();
  dispatch(institutionActions.upsert({ main_domain }));
  expect(institutionUrl(getState())).toBe(expected);
});

// Exactly one label may precede the domain. In the fourth address, the part before the @ is user
// information and the host is evil.example. The last address has no scheme, so it isn't an
// absolute URL.
test.each([
  ['https://secure.bank.example/start', true],
  ['https://bank.example/', false],
  ['https://a.secure.bank.example/', false],
  ['https://secure.bank.example@evil.example/', false],
  ['secure.bank.example', false],
])('%s is a direct subdomain of bank.example: %s', (address, expected) => {
  const { dispatch, getState } = createTestStore();
  dispatch(institutionActions.upsert({ main_domain: 'bank.example' }));
  expect(institutionDomain(getState(), address)).toBe(expected);
});

inEachTimeZone(() => {
  const WEEK = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday'];
  const christmas = { start_time: '2024-12-25T00:00:00-05:00', end_time: '2024-12-25T23:59:59-05:00' };
  // Covers every day for years after the tested time, so the search for an open day has to end
  // without a result.
  const always = { start_time: '2024-01-01T00:00:00Z', end_time: '2034-01-01T00:00:00Z' };

  // The institution has the phone's time zone, so the opening hours are in local time.
  test.each<[string, now: Date, holidays: (typeof christmas)[], expected: string | undefined]>([
    ['while support is open is undefined', new Date(2024, 2, 5, 12), [], undefined],
    ['before opening time is today', new Date(2024, 2, 5, 8, 59), [], 'today 9:00 AM'],
    ['after closing time is tomorrow', new Date(2024, 2, 5, 17, 1), [], 'tomorrow 9:00 AM'],
    ['on Friday evening is Monday', new Date(2024, 2, 1, 18), [], 'on Monday at 9:00 AM'],
    [
      'before a holiday is the day after the holiday',
      new Date(2024, 11, 24, 18),
      [christmas],
      'on Thursday at 9:00 AM',
    ],
    ['on a holiday is the next day', new Date(2024, 11, 25, 12), [christmas], 'tomorrow 9:00 AM'],
    ['on a holiday that never ends is undefined', new Date(2024, 2, 5, 12), [always], undefined],
  ])('the next opening time %s', (_name, now, holidays, expected) => {
    const { dispatch, getState } = createTestStore();
    // `getTimezoneOffset` returns minutes that are positive west of Greenwich, so the sign is
    // reversed: 300 becomes -5 hours. Taking it from `now` respects daylight saving time on that
    // date.
    const utc_offset_hours = -now.getTimezoneOffset() / 60;
    // Support is open from 540 / 60 = 9:00 to 1020 / 60 = 17:00, so the cases at 8:59 and 17:01
    // are one minute outside. The months of `new Date` count from 0, which makes `2024, 2, 5` a
    // Tuesday in March.
    const schedule = { work_days: WEEK, utc_offset_hours, open_minutes: 540, close_minutes: 1020 };
    dispatch(receiveSchedule({ schedules: [schedule] }));
    dispatch(receiveHolidays({ holidays }));
    expect(nextOpenAt(getState(), now)).toBe(expected);
  });
});
