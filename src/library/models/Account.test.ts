/*
 * Checks the account model by building accounts from small records and comparing the texts,
 * numbers and verdicts they return. Balances and payments go in as cents and are shown in dollars.
 * The tests that depend on calendar days run inside `inEachTimeZone`. The two transfer tables look
 * at the same pairing of accounts from both ends, first from the destination and then from the
 * source.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { Account } from './Account';
import { type AccountRecord, readAccount } from './AccountRecord';
import { formatNumber, roundDecimal } from './formatNumber';
import { calculateLoanPayoff } from './loanPayoff';

/**
 * `record` is spread last, so a test can replace the defaults, for example with `type: 'credit'`.
 * Without it, the account has no product, number, balances or features.
 */
function account(record: Partial<AccountRecord> = {}): Account {
  return Account.deserialize({ id: 'a', source: 'institution', type: 'deposit', ...record });
}

const internal = (id: string, ...features: string[]) => account({ id, features });
const external = (id: string, ...features: string[]) => account({ id, features, source: 'external' });

// The rows also fix which rule wins: an external source comes before the favourite mark, and the
// favourite mark before the product type.
test.each<[string, Partial<AccountRecord>, group: string]>([
  ['"Checking" for a checking account', { product: { type: 'checking' } }, 'Checking'],
  ['"Favorites" for a favourite', { product: { type: 'checking' }, favorited: true }, 'Favorites'],
  ['"External accounts" for an external favourite', { source: 'external', favorited: true }, 'External accounts'],
  ['"Savings" for the product type "Money Market"', { product: { type: 'Money Market' } }, 'Savings'],
  ['"Others" for an unknown product type', { product: { type: 'piggy_bank' } }, 'Others'],
  ['"Others" for an account without a product', {}, 'Others'],
  ['"Others" for a product without a type', { product: { type: null } }, 'Others'],
])('getGroupName returns %s', (_name, record, group) => {
  expect(account(record).getGroupName()).toBe(group);
});

test('readAccount removes null fields', () => {
  const known = { id: 'a', balances: { ledger: 0 } };
  // `toStrictEqual` would fail if `features` stayed as an undefined property, which `toEqual`
  // ignores. The ledger balance of 0 must survive, so removing falsy values instead of null would
  // be wrong.
  expect(readAccount({ ...known, features: null, metadata: null })).toStrictEqual(known);
});

// Four digits stay visible, and the `=` isn't counted as one of them: `123456789=01` keeps 8, 9, 0
// and 1 with the sign in between. Numbers with just four digits are unchanged.
test.each([
  [undefined, ''],
  ['1234', '1234'],
  ['12=34', '12=34'],
  ['123456789', '6789'],
  ['123456789=01', '89=01'],
])('the account number %s is masked as "%s"', (number, masked) => {
  expect(account({ number }).getMaskedNumber()).toBe(masked);
});

// The second name has two masked parts, so the text has to be cut at the first `**`. The space
// before it goes as well.
test.each([
  ['Savings **6789', 'Savings'],
  ['Savings **12=**6789', 'Savings'],
  ['Savings', 'Savings'],
])('the account name "%s" without the masked number is "%s"', (name, bare) => {
  expect(account({ name }).getNameWithoutMaskedAccountNumber()).toBe(bare);
});

test('balances are formatted as text, and an unknown balance is an empty text', () => {
  const { balances } = account({ balances: { available: 123456, ledger: -500, primary: 0 } });
  expect([balances.available, balances.ledger, balances.primary]).toEqual(['$1,234.56', '-$5.00', '$0.00']);
  // A null balance is an empty text but 0 as a number, so the number alone can't tell an unknown
  // balance from an empty account.
  const unknown = account({ balances: { available: null, ledger: -123456 } });
  expect([unknown.balances.available, unknown.availableBalanceAsFloat()]).toEqual(['', 0]);
  expect(unknown.ledgerBalanceAsFloat()).toBe(-1234.56);
});

test('updateBalances ignores the balances of another account', () => {
  const mine = account({ balances: { available: 100 } });
  mine.updateBalances({ account_id: 'b', available: 900 });
  expect(mine.balances.available).toBe('$1.00');
  // An update without an `account_id` is applied, whereas the one for `b` above left the balance
  // at $1.00.
  mine.updateBalances({ available: 300 });
  expect(mine.balances.available).toBe('$3.00');
});

test('sumBalancesForAccounts returns the total of the deposit accounts, or the total debt if there are none', () => {
  const deposit = account({ balances: { primary: 1010 } });
  const debt = account({ type: 'credit', balances: { primary: 2020 } });
  // Three deposits of 1010 cents make 30.3, and the debt of 2020 cents is left out. `toBe`
  // compares exactly, so a rounding error in the sum would fail.
  expect(Account.sumBalancesForAccounts([deposit, deposit, deposit, debt])).toBe(30.3);
  // Without a deposit account the debts are added up, 20.20 twice, and the total is positive.
  expect(Account.sumBalancesForAccounts([debt, debt])).toBe(40.4);
  expect(() => Account.sumBalancesForAccounts([external('b')])).toThrow('must be internal accounts');
});

// The product type decides which headlines appear. Balances keep their decimals, as in `$2.00`,
// but a payment of 2500 cents is shown as `$25` and one of 1999 as `$19.99`. Empty `loan_details`
// give no headline for a payment.
test.each<[string, Partial<AccountRecord>, headlines: [string, string][]]>([
  [
    'the available balance of a savings account',
    { product: { type: 'savings' }, balances: { available: 100, ledger: 200 } },
    [['Available balance', '$1.00']],
  ],
  [
    'the current balance and minimum payment of a credit card',
    {
      type: 'credit',
      product: { type: 'credit_card' },
      balances: { ledger: 200 },
      loan_details: { minimum_payment: 2500, next_payment_at: '2024-03-05' },
    },
    [
      ['Current balance', '$2.00'],
      ['Minimum payment (due 3/5/2024)', '$25'],
    ],
  ],
  [
    'the balance and next payment of a loan',
    { type: 'credit', product: { type: 'loan' }, balances: { ledger: 200 }, loan_details: { minimum_payment: 1999 } },
    [
      ['Balance', '$2.00'],
      ['Next payment', '$19.99'],
    ],
  ],
  [
    'only the balance of a line of credit without a payment',
    { type: 'credit', product: { type: 'line_of_credit' }, balances: { ledger: 200 }, loan_details: {} },
    [['Balance', '$2.00']],
  ],
  [
    'the current balance and maturity date of a certificate',
    {
      product: { type: 'certificate_of_deposit' },
      balances: { ledger: 200 },
      metadata: { maturity_date: { value: '2025-01-31', format: 'date', public: true } },
    },
    [
      ['Current balance', '$2.00'],
      ['Maturity date', '1/31/2025'],
    ],
  ],
])('displayHeadlineData returns %s', (_name, record, headlines) => {
  const shown = account(record).displayHeadlineData();
  expect(shown.map(({ title, value }) => [title, value])).toEqual(headlines);
});

test('plain values in the metadata of an external account are shown as text', () => {
  const metadata = { branch: 'Main Street', floor: 2, manager: null };
  // This record passes through `readAccount` before `deserialize`, unlike those from the `account`
  // helper. After both steps the number 2 is a text and the null entry is gone.
  const record = readAccount({ id: 'a', source: 'external', metadata });
  const { branch, floor, manager } = Account.deserialize(record).formattedMetadata();
  expect([branch?.value, floor?.value, manager]).toEqual(['Main Street', '2', undefined]);
});

test('the metadata of an external account is shown, unless it is marked as not public', () => {
  const metadata = { opened_by: { value: 'phone' }, secret: { value: '1', public: false } };
  // `opened_by` has no `public` field and is still shown. `toMatchObject` accepts additional
  // entries, so the absence of `secret` needs the separate check below.
  expect(account({ source: 'external', metadata }).formattedMetadata()).toMatchObject({
    opened_by: { value: 'phone' },
  });
  expect(account({ source: 'external', metadata }).formattedMetadata()).not.toHaveProperty('secret');
});

inEachTimeZone(() => {
  test("account details have a fixed order, amounts in dollars and the bank's dates in every time zone", () => {
    // The interest rate occurs twice with different values, so the test can tell the sources
    // apart: 0.0525 from `loan_details` becomes the APR, and the text `0.05` from the metadata
    // becomes the interest rate. The payment at 23:30 with offset -05:00 already falls on March 6
    // in UTC, but has to be shown as 3/5/2024.
    const loan = account({
      number: '123456789',
      product: { type: 'loan' },
      balances: { available: 100 },
      loan_details: { minimum_payment: 1999, interest_rate: 0.0525 },
      metadata: {
        apy_bonus: { value: 'gold', public: true },
        past_due: { value: 0, format: 'currency', public: true },
        dividend_rate: { value: 0.01, format: 'percentage', public: true },
        interest_rate: { value: '0.05', format: 'percentage', public: true },
        regular_loan_payment: { value: 'soon', format: 'currency', public: true },
        previous_payment_at: { value: '2024-03-05T23:30:00-05:00', format: 'date', public: true },
        loan_amortized: { value: 'yes', public: true },
        secret: { value: '1', public: false },
      },
    });
    const { defaultDetails, expandedDetails } = loan.accountDetails();
    // The comparison covers order and completeness. A past due amount of 0 is listed, but
    // `dividend_rate`, the non-numeric currency value `soon` and the non-public `secret` must
    // appear in neither list.
    expect(defaultDetails.map(({ label, value }) => `${label}: ${value}`)).toEqual([
      'Account number: 123456789',
      'Interest rate: 5.00%',
      'Minimum payment: $19.99',
      'Past due: $0.00',
      'Previous payment date: 3/5/2024',
    ]);
    expect(expandedDetails.map(({ label, value }) => `${label}: ${value}`)).toEqual(['APR: 5.25%', 'APY bonus: gold']);
    // `loan_amortized` isn't among the details above, but it decides this result.
    expect(loan.isAmortizedLoan()).toBe(true);
  });

  // The interest is compounded daily. A ledger balance of 1,000,000 cents at 0.0365 / 365 = 0.0001
  // a day gives 100 cents for one day, and 1,000,000 × (1.0001^30 − 1) ≈ 3004 for 30 days, where
  // simple interest would be 3000. From 20:00 on April 29 to May 1 is one whole day, not two.
  // Where clocks move forward in March, the period is an hour short of 30 × 24 hours and must
  // still count as 30 days.
  test.each([
    ['accrues for each day since the last payment', '2024-04-01', '2024-05-01', 3004],
    ['is 0 on the day of the last payment', '2024-05-01', '2024-05-01', 0],
    ['is 0 before the last payment', '2024-05-02', '2024-05-01', 0],
    ['accrues only for whole days', '2024-04-29T20:00:00', '2024-05-01', 100],
    ["isn't affected by daylight saving time", '2024-03-01', '2024-03-31', 3004],
  ])('the interest in a loan payoff %s', (_name, previousPayment, target, interest) => {
    const payoff = calculateLoanPayoff(
      {
        balances: { ledger: 1_000_000 },
        loan_details: { interest_rate: 0.0365 },
        metadata: { interest_days: { value: '365' }, previous_payment_at: { value: previousPayment } },
      },
      target,
    );
    expect(payoff).toMatchObject({ principle: 1_000_000, interest, target });
    // `total` is rounded before the comparison, whereas `interest` above has to match the whole
    // number exactly.
    expect(Math.round(payoff.total)).toBe(1_000_000 + interest);
  });
});

const ALL = ['transfer_source', 'transfer_destination', 'ach_source', 'ach_destination'];
/**
 * Accounts with these features can take part in transfers but not in ACH, which separates the two
 * kinds of support in the tables below.
 */
const TRANSFER = ['transfer_source', 'transfer_destination'];

/**
 * The order is that of the last three parameters of `isValidTransferDestinationForSource`. The
 * expected result follows them in each row.
 */
type Rules = [isAchAllowed: boolean, areInternalAllowed: boolean, areLoansAllowed: boolean];

// Between an internal and an external account, the ACH features of the internal one decide. The
// external account has just `TRANSFER` in those rows, and the result changes with the features of
// the internal one. Such a pair is also valid while internal transfers aren't allowed. Two
// external accounts are invalid even with all features.
test.each<[string, to: Account, from: Account | null, ...Rules, isValid: boolean]>([
  ['is valid without a source', internal('a', ...TRANSFER), null, true, true, true, true],
  ['is valid without a source if it supports only ACH', internal('a', 'ach_destination'), null, true, true, true, true],
  [
    "is invalid if it supports only ACH, which isn't allowed",
    internal('a', 'ach_destination'),
    null,
    false,
    true,
    true,
    false,
  ],
  ['is invalid if it is the source', internal('a', ...ALL), internal('a', ...ALL), true, true, true, false],
  [
    'is valid if it and the source are internal',
    internal('a', ...TRANSFER),
    internal('b', ...TRANSFER),
    true,
    true,
    true,
    true,
  ],
  [
    "is invalid if it and the source are internal, but internal transfers aren't allowed",
    internal('a', ...ALL),
    internal('b', ...ALL),
    true,
    false,
    true,
    false,
  ],
  [
    'is valid for an external source if it supports ACH',
    internal('a', ...ALL),
    external('b', ...TRANSFER),
    true,
    false,
    true,
    true,
  ],
  [
    "is invalid for an external source if it doesn't support ACH",
    internal('a', ...TRANSFER),
    external('b', ...TRANSFER),
    true,
    true,
    true,
    false,
  ],
  [
    'is valid if it is external and the source supports ACH',
    external('a', ...TRANSFER),
    internal('b', ...ALL),
    true,
    false,
    true,
    true,
  ],
  [
    "is invalid if it is external and the source doesn't support ACH",
    external('a', ...TRANSFER),
    internal('b', ...TRANSFER),
    true,
    true,
    true,
    false,
  ],
  ['is invalid if both accounts are external', external('a', ...ALL), external('b', ...ALL), true, true, true, false],
  ['is valid if it is a loan', account({ product: { type: 'loan' }, features: ALL }), null, true, true, true, true],
  [
    "is invalid if it is a loan and loans aren't allowed",
    account({ product: { type: 'loan' }, features: ALL }),
    null,
    true,
    true,
    false,
    false,
  ],
])('a transfer destination %s', (_name, to, from, isAchAllowed, areInternalAllowed, areLoansAllowed, isValid) => {
  // Null means that there is no source to compare with, so the destination is judged by its own
  // features and the permissions. With `ach_destination` alone, the result then depends on
  // `isAchAllowed`.
  expect(to.isValidTransferDestinationForSource(from, isAchAllowed, areInternalAllowed, areLoansAllowed)).toBe(isValid);
});

// The rules mirror those for destinations, but this method has no parameters for ACH or loans. The
// feature `zero_balance` rules out a source even if it also has `transfer_source`.
test.each<[string, from: Account, to: Account | null, areInternalAllowed: boolean, isValid: boolean]>([
  ['is valid without a destination', internal('a', ...TRANSFER), null, true, true],
  ['is invalid if its balance is always zero', internal('a', 'zero_balance', ...TRANSFER), null, true, false],
  ['is invalid if it is the destination', internal('a', ...ALL), internal('a', ...ALL), true, false],
  [
    "is invalid if it and the destination are internal, but internal transfers aren't allowed",
    internal('a', ...ALL),
    internal('b', ...ALL),
    false,
    false,
  ],
  [
    'is valid for an external destination if it supports ACH',
    internal('a', ...ALL),
    external('b', ...TRANSFER),
    false,
    true,
  ],
  [
    "is invalid for an external destination if it doesn't support ACH",
    internal('a', ...TRANSFER),
    external('b', ...TRANSFER),
    true,
    false,
  ],
  [
    'is valid if it is external and the destination supports ACH',
    external('a', ...TRANSFER),
    internal('b', ...ALL),
    false,
    true,
  ],
  [
    "is invalid if it is external and the destination doesn't support ACH",
    external('a', ...TRANSFER),
    internal('b', ...TRANSFER),
    true,
    false,
  ],
])('a transfer source %s', (_name, from, to, areInternalAllowed, isValid) => {
  expect(from.isValidTransferSourceForDestination(to, areInternalAllowed)).toBe(isValid);
});

// The binary value of 1.005 is slightly below 1.005, so `Math.round(1.005 * 100) / 100` would give
// 1 instead of 1.01. Negative halves are rounded away from zero, unlike with `Math.round`. The
// last number is written as `1e-7` when converted to text, so the exponent has to be handled too.
test.each([
  [0.05125, 4, 0.0513],
  [1.005, 2, 1.01],
  [-1.005, 2, -1.01],
  [0.0000001, 4, 0],
])('%d is rounded to %d decimals by its decimal notation', (number, fractionDigits, expected) => {
  expect(roundDecimal(number, fractionDigits)).toBe(expected);
});

// The input is in dollars here, not in cents, and may be a text. Currency is the default, and a
// percentage is given as a fraction, so 0.055 becomes 5.50%. The unsupported style is checked
// twice: the compiler must reject it, or the directive itself becomes an error, and the call must
// throw at run time.
test('formatNumber returns two decimals, and none for whole numbers', () => {
  expect([formatNumber(12), formatNumber('12.5'), formatNumber(0.055, 'percent')]).toEqual(['$12', '$12.50', '5.50%']);
  // @ts-expect-error Only "currency" and "percent" are supported.
  expect(() => formatNumber(1, 'words')).toThrow('Must be one of: ["currency","percent"]');
});
