/*
 * Checks which details a transaction yields, in which order and with which texts. A case overrides
 * some fields of one settled record and lists the complete expected lines, so an extra, missing or
 * misplaced detail fails it.
 */
import { translateToEnglish } from 'testing/translateToEnglish';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createTransactionDetails } from './createTransactionDetails';

/**
 * The balance is in cents: 100000 becomes "$1,000.00". The posted time is already March 8 in UTC,
 * so the expected 3/7/2024 would fail if the date were formatted in UTC.
 */
const RECORD: TransactionRecord = {
  id: 't1',
  account_id: 'a1',
  amount: -4500,
  settled_at: '2024-03-07T23:30:00-05:00',
  ledger_balance: 100000,
};
/**
 * Unlike the balance, these amounts are in dollars: 585.83 becomes "$585.83".
 */
const spread = (value: object) => ({ metadata: { spread_details: { value } } });

test.each<[string, Partial<TransactionRecord>, accountName: string, lines: string[]]>([
  [
    'contain the posted date, balance and account',
    {},
    'Checking',
    ['Posted date: 3/7/2024', 'Resulting balance: $1,000.00', 'Account: Checking'],
  ],
  [
    'contain only the transaction date if it is pending',
    { settled_at: null, created_at: '2024-03-06T10:00:00-05:00' },
    '',
    ['Transaction date: 3/6/2024'],
  ],
  [
    'contain "--" for an unknown balance',
    { ledger_balance: null },
    '',
    ['Posted date: 3/7/2024', 'Resulting balance: --'],
  ],
  [
    'contain the principal, escrow and fees of a loan payment',
    { settled_at: null, ...spread({ principal_amount: 585.83, escrow: 0, fees_amount: null }) },
    '',
    ['Principal: $585.83', 'Escrow: $0.00', 'Fees: $0.00'],
  ],
  [
    'contain the type and category as readable names',
    { settled_at: null, source: 'ach', category: 'homeRepair-and_garden', raw_description: 'OAK  LUMBER' },
    '',
    ['Transaction type: ACH', 'Category: Home Repair And Garden', 'Description: OAK LUMBER'],
  ],
])('the details of a transaction %s', (_name, fields, accountName, lines) => {
  // `fields` comes last, so that a null in a case replaces the value of `RECORD`.
  const details = createTransactionDetails({ ...RECORD, ...fields }, accountName, translateToEnglish);
  expect(details.map(({ name, value }) => `${name}: ${value}`)).toEqual(lines);
});
