import { inEachTimeZone } from 'testing/timeZones';
import { Account } from './Account';
import { type AccountRecord, readAccount } from './AccountRecord';
import { formatNumber, roundDecimal } from './formatNumber';
import { calculateLoanPayoff } from './loanPayoff';

function account(record: Partial<AccountRecord> = {}): Account {
  return Account.deserialize({ id: 'a', source: 'institution', type: 'deposit', ...record });
}

const internal = (id: string, ...features: string[]) => account({ id, features });
const external = (id: string, ...features: string[]) => account({ id, features, source: 'external' });

test.each<[string, Partial<AccountRecord>, group: string]>([
  ['a checking account', { product: { type: 'checking' } }, 'Checking'],
  ['a favourite', { product: { type: 'checking' }, favorited: true }, 'Favorites'],
  ['a favourite elsewhere', { source: 'external', favorited: true }, 'External accounts'],
  ['a product with capitals and a space', { product: { type: 'Money Market' } }, 'Savings'],
  ['an unheard-of product', { product: { type: 'piggy_bank' } }, 'Others'],
  ['no product', {}, 'Others'],
  ['a product without a type', { product: { type: null } }, 'Others'],
])('%s is in its group', (_name, record, group) => {
  expect(account(record).getGroupName()).toBe(group);
});

test('what the bank does not know of an account is absent', () => {
  const known = { id: 'a', balances: { ledger: 0 } };
  expect(readAccount({ ...known, features: null, metadata: null })).toStrictEqual(known);
});

test.each([
  [undefined, ''],
  ['1234', '1234'],
  ['12=34', '12=34'],
  ['123456789', '6789'],
  ['123456789=01', '89=01'],
])('the number %s is masked as "%s"', (number, masked) => {
  expect(account({ number }).getMaskedNumber()).toBe(masked);
});

test.each([
  ['Savings **6789', 'Savings'],
  ['Savings **12=**6789', 'Savings'],
  ['Savings', 'Savings'],
])('"%s" without its number is "%s"', (name, bare) => {
  expect(account({ name }).getNameWithoutMaskedAccountNumber()).toBe(bare);
});

test('balances are texts, of which an unknown one is empty, and numbers again', () => {
  const { balances } = account({ balances: { available: 123456, ledger: -500, primary: 0 } });
  expect([balances.available, balances.ledger, balances.primary]).toEqual(['$1,234.56', '-$5.00', '$0.00']);
  const unknown = account({ balances: { available: null, ledger: -123456 } });
  expect([unknown.balances.available, unknown.availableBalanceAsFloat()]).toEqual(['', 0]);
  expect(unknown.ledgerBalanceAsFloat()).toBe(-1234.56);
});

test('the balances of another account change nothing', () => {
  const mine = account({ balances: { available: 100 } });
  mine.updateBalances({ account_id: 'b', available: 900 });
  expect(mine.balances.available).toBe('$1.00');
  mine.updateBalances({ available: 300 });
  expect(mine.balances.available).toBe('$3.00');
});

test('a total adds deposits up, or debts where there is nothing else', () => {
  const deposit = account({ balances: { primary: 1010 } });
  const debt = account({ type: 'credit', balances: { primary: 2020 } });
  expect(Account.sumBalancesForAccounts([deposit, deposit, deposit, debt])).toBe(30.3);
  expect(Account.sumBalancesForAccounts([debt, debt])).toBe(40.4);
  expect(() => Account.sumBalancesForAccounts([external('b')])).toThrow('must be internal accounts');
});

test.each<[string, Partial<AccountRecord>, headlines: [string, string][]]>([
  [
    'a savings account',
    { product: { type: 'savings' }, balances: { available: 100, ledger: 200 } },
    [['Available balance', '$1.00']],
  ],
  [
    'a credit card',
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
    'a loan with an odd amount and no date',
    { type: 'credit', product: { type: 'loan' }, balances: { ledger: 200 }, loan_details: { minimum_payment: 1999 } },
    [
      ['Balance', '$2.00'],
      ['Next payment', '$19.99'],
    ],
  ],
  [
    'a line of credit without a payment',
    { type: 'credit', product: { type: 'line_of_credit' }, balances: { ledger: 200 }, loan_details: {} },
    [['Balance', '$2.00']],
  ],
  [
    'a certificate',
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
])('the headlines of %s', (_name, record, headlines) => {
  const shown = account(record).displayHeadlineData();
  expect(shown.map(({ title, value }) => [title, value])).toEqual(headlines);
});

test('a fact about an account elsewhere may come bare', () => {
  const metadata = { branch: 'Main Street', floor: 2, manager: null };
  const record = readAccount({ id: 'a', source: 'external', metadata });
  const { branch, floor, manager } = Account.deserialize(record).formattedMetadata();
  expect([branch?.value, floor?.value, manager]).toEqual(['Main Street', '2', undefined]);
});

test('other institutions don’t tell which facts are for the member', () => {
  const metadata = { opened_by: { value: 'phone' }, secret: { value: '1', public: false } };
  expect(account({ source: 'external', metadata }).formattedMetadata()).toMatchObject({
    opened_by: { value: 'phone' },
  });
  expect(account({ source: 'external', metadata }).formattedMetadata()).not.toHaveProperty('secret');
});

inEachTimeZone(() => {
  test('details come in their order, in dollars and as the day that the bank wrote', () => {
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
    expect(defaultDetails.map(({ label, value }) => `${label}: ${value}`)).toEqual([
      'Account number: 123456789',
      'Interest rate: 5.00%',
      'Minimum payment: $19.99',
      'Past due: $0.00',
      'Previous payment date: 3/5/2024',
    ]);
    expect(expandedDetails.map(({ label, value }) => `${label}: ${value}`)).toEqual(['APR: 5.25%', 'APY bonus: gold']);
    expect(loan.isAmortizedLoan()).toBe(true);
  });

  test.each([
    ['a month', '2024-04-01', '2024-05-01', 3004],
    ['the day of the payment itself', '2024-05-01', '2024-05-01', 0],
    ['a day before it', '2024-05-02', '2024-05-01', 0],
    ['a payment in the evening', '2024-04-29T20:00:00', '2024-05-01', 100],
    ['a month in which the clocks change', '2024-03-01', '2024-03-31', 3004],
  ])('the interest until the payoff after %s', (_name, previousPayment, target, interest) => {
    const payoff = calculateLoanPayoff(
      {
        balances: { ledger: 1_000_000 },
        loan_details: { interest_rate: 0.0365 },
        metadata: { interest_days: { value: '365' }, previous_payment_at: { value: previousPayment } },
      },
      target,
    );
    expect(payoff).toMatchObject({ principle: 1_000_000, interest, target });
    expect(Math.round(payoff.total)).toBe(1_000_000 + interest);
  });
});

const ALL = ['transfer_source', 'transfer_destination', 'ach_source', 'ach_destination'];
const TRANSFER = ['transfer_source', 'transfer_destination'];

type Rules = [isAchAllowed: boolean, areInternalAllowed: boolean, areLoansAllowed: boolean];

test.each<[string, to: Account, from: Account | null, ...Rules, isValid: boolean]>([
  ['from anywhere', internal('a', ...TRANSFER), null, true, true, true, true],
  ['from anywhere by ACH', internal('a', 'ach_destination'), null, true, true, true, true],
  ['from anywhere by ACH that is not allowed', internal('a', 'ach_destination'), null, false, true, true, false],
  ['to itself', internal('a', ...ALL), internal('a', ...ALL), true, true, true, false],
  ['between own accounts', internal('a', ...TRANSFER), internal('b', ...TRANSFER), true, true, true, true],
  ['between own accounts, forbidden', internal('a', ...ALL), internal('b', ...ALL), true, false, true, false],
  ['in from elsewhere', internal('a', ...ALL), external('b', ...TRANSFER), true, false, true, true],
  ['in to an account without ACH', internal('a', ...TRANSFER), external('b', ...TRANSFER), true, true, true, false],
  ['out to elsewhere', external('a', ...TRANSFER), internal('b', ...ALL), true, false, true, true],
  ['out from an account without ACH', external('a', ...TRANSFER), internal('b', ...TRANSFER), true, true, true, false],
  ['between two others', external('a', ...ALL), external('b', ...ALL), true, true, true, false],
  ['to a loan', account({ product: { type: 'loan' }, features: ALL }), null, true, true, true, true],
  ['to a loan, forbidden', account({ product: { type: 'loan' }, features: ALL }), null, true, true, false, false],
])('money may go %s', (_name, to, from, isAchAllowed, areInternalAllowed, areLoansAllowed, isValid) => {
  expect(to.isValidTransferDestinationForSource(from, isAchAllowed, areInternalAllowed, areLoansAllowed)).toBe(isValid);
});

test.each<[string, from: Account, to: Account | null, areInternalAllowed: boolean, isValid: boolean]>([
  ['to anywhere', internal('a', ...TRANSFER), null, true, true],
  ['from an account that is emptied each night', internal('a', 'zero_balance', ...TRANSFER), null, true, false],
  ['to itself', internal('a', ...ALL), internal('a', ...ALL), true, false],
  ['between own accounts, forbidden', internal('a', ...ALL), internal('b', ...ALL), false, false],
  ['out by ACH', internal('a', ...ALL), external('b', ...TRANSFER), false, true],
  ['out without ACH', internal('a', ...TRANSFER), external('b', ...TRANSFER), true, false],
  ['in by ACH', external('a', ...TRANSFER), internal('b', ...ALL), false, true],
  ['in without ACH', external('a', ...TRANSFER), internal('b', ...TRANSFER), true, false],
])('money may come %s', (_name, from, to, areInternalAllowed, isValid) => {
  expect(from.isValidTransferSourceForDestination(to, areInternalAllowed)).toBe(isValid);
});

test.each([
  [0.05125, 4, 0.0513],
  [1.005, 2, 1.01],
  [-1.005, 2, -1.01],
  [0.0000001, 4, 0],
])('%d is rounded to %d decimals as it is written', (number, fractionDigits, expected) => {
  expect(roundDecimal(number, fractionDigits)).toBe(expected);
});

test('numbers have no decimals or two', () => {
  expect([formatNumber(12), formatNumber('12.5'), formatNumber(0.055, 'percent')]).toEqual(['$12', '$12.50', '5.50%']);
  // @ts-expect-error Nothing else is offered.
  expect(() => formatNumber(1, 'words')).toThrow('Must be one of: ["currency","percent"]');
});
