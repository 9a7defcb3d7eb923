/*
 * Defines the stored form of a transaction, the reader that produces it from received data, and
 * the order of transactions by id. The readers nest: `readTransaction` passes
 * `metadata.spread_details` to `readSpread`, and the transactions slice applies `readTransaction`
 * to a single transaction or to the entries of a page. The slice then uses `compareTransactionIds`
 * to find gaps between pages and to move its cursor.
 */
import { type Cents, createRecordReader, type Dollars } from '@/library';

/** Breakdown of a loan payment. */
interface SpreadDetails {
  /**
   * These parts are typed as dollars, but `amount` and `ledger_balance` of a transaction as cents,
   * so they can't be added or compared directly.
   */
  principal_amount?: Dollars | null;
  interest_amount?: Dollars | null;
  escrow?: Dollars | null;
  fees_amount?: Dollars | null;
  loan_hist_late_fee_amount?: Dollars | null;
  loan_hist_non_late_fee_amount?: Dollars | null;
  suspense_amount?: Dollars | null;
}

export interface TransactionRecord {
  /** A later transaction has a greater id. */
  id: string;
  account_id: string;
  /** Negative if money leaves the account. */
  amount: Cents;
  description?: string;
  raw_description?: string;
  created_at?: string;
  /** Undefined or null while the transaction is pending. */
  settled_at?: string | null;
  /** Account balance after the transaction. */
  ledger_balance?: Cents | null;
  source?: string | null;
  category?: string | null;
  type?: string;
  recurring?: boolean;
  check?: { number?: string | number | null } | null;
  location?: { city?: string | null; region_code?: string | null } | null;
  merchant?: unknown;
  note?: string | null;
  tags?: string[] | null;
  metadata?: { spread_details?: { value?: SpreadDetails } };
}

const DIGITS = /^\d+$/;

/** Returns a positive number if the first id is the later one. Numeric ids are compared as numbers. */
export function compareTransactionIds(one: string, other: string): number {
  // Without leading zeros, the longer number is the greater one: "101" against "99" gives 1,
  // although "99" is greater as text. Nothing is parsed, so ids too long for an exact number still
  // compare correctly.
  if (one.length !== other.length && DIGITS.test(one) && DIGITS.test(other)) {
    return one.length - other.length;
  }
  // Digits of equal length sort as text just as they do as numbers. Ids with other characters are
  // also compared as text.
  return one === other ? 0 : one > other ? 1 : -1;
}

const readSpread = createRecordReader<{ value?: SpreadDetails }>({
  'value?': createRecordReader<SpreadDetails>({
    'principal_amount?': 'amount',
    'interest_amount?': 'amount',
    'escrow?': 'amount',
    'fees_amount?': 'amount',
    'loan_hist_late_fee_amount?': 'amount',
    'loan_hist_non_late_fee_amount?': 'amount',
    'suspense_amount?': 'amount',
  }),
});

export const readTransaction = createRecordReader<TransactionRecord>({
  id: 'id',
  account_id: 'id',
  amount: 'amount',
  'description?': 'text',
  'raw_description?': 'text',
  'created_at?': 'text',
  'settled_at?': 'text',
  'ledger_balance?': 'amount',
  'source?': 'text',
  'category?': 'text',
  'type?': 'text',
  'recurring?': 'flag',
  'check?': createRecordReader<NonNullable<TransactionRecord['check']>>({ 'number?': 'text or number' }),
  'location?': createRecordReader<NonNullable<TransactionRecord['location']>>({
    'city?': 'text',
    'region_code?': 'text',
  }),
  'merchant?': 'anything',
  'note?': 'text',
  'tags?': ['text'],
  'metadata?': createRecordReader<NonNullable<TransactionRecord['metadata']>>({ 'spread_details?': readSpread }),
});
