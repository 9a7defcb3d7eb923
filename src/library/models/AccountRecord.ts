import { readUser, type UserRecord } from '../entities/user/user';
import { createRecordReader } from '../requests/createRecordReader';
import type { Cents } from '../utils/money';

export const AccountType = { Deposit: 'deposit', Credit: 'credit', Debit: 'debit' } as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

export const ProductType = {
  Savings: 'savings',
  Checking: 'checking',
  CertificateOfDeposit: 'certificate_of_deposit',
  HSA: 'hsa',
  IRA: 'ira',
  IRACertificateOfDeposit: 'ira_certificate_of_deposit',
  MoneyMarket: 'money_market',
  LineOfCredit: 'line_of_credit',
  CreditCard: 'credit_card',
  Loan: 'loan',
  Mortgage: 'mortgage',
  Lease: 'lease',
  Unknown: 'unknown',
} as const;
export type ProductType = (typeof ProductType)[keyof typeof ProductType];

export interface AccountBalances {
  account_id?: string;
  /** Amount that the member can spend now, after deducting holds and pending transactions. */
  available?: Cents | null;
  /** Current balance, which doesn't include holds and pending transactions. */
  ledger?: Cents | null;
  /** Used for the total of several accounts. */
  primary?: Cents | null;
}

/** A detail of an account. `format` is "currency" for dollars, "percentage" for a fraction, or "date". */
export interface MetadataEntry {
  value?: string | number | null;
  /** True if the member may see this detail. */
  public?: boolean;
  format?: string | null;
}

export interface AccountRecord {
  id: string;
  /** Set by the institution. May end in a masked account number. */
  name?: string;
  /** Set by the member. */
  nickname?: string | null;
  /** May have a suffix after "=". */
  number?: string;
  routing?: string;
  check_micr?: string;
  /** "institution" for the institution's own accounts. Any other value means a linked external account. */
  source?: string;
  type?: AccountType;
  product?: { type?: ProductType | (string & {}) | null };
  favorited?: boolean;
  hidden?: boolean;
  verified?: boolean;
  /** State of an external account, which is "pending" until the member has verified it. */
  state?: 'pending' | 'active' | 'verified' | (string & {});
  users?: UserRecord[];
  /** Supported transactions, such as "transfer_source" or "deposit_destination". */
  features?: string[];
  balances?: AccountBalances;
  loan_details?: {
    minimum_payment?: Cents | null;
    next_payment_at?: string | null;
    /** As a fraction, such as 0.05 for 5 %. */
    interest_rate?: number | null;
  };
  metadata?: Record<string, MetadataEntry>;
}

const readBalances = createRecordReader<AccountBalances>({
  'account_id?': 'id',
  'available?': 'amount',
  'ledger?': 'amount',
  'primary?': 'amount',
});

const readLoanDetails = createRecordReader<NonNullable<AccountRecord['loan_details']>>({
  'minimum_payment?': 'amount',
  'next_payment_at?': 'text',
  'interest_rate?': 'number',
});

const readProduct = createRecordReader<NonNullable<AccountRecord['product']>>({ 'type?': 'text' });

const readMembers = createRecordReader<AccountRecord>({
  id: 'id',
  'name?': 'text',
  'nickname?': 'text',
  'number?': 'text',
  'routing?': 'text',
  'check_micr?': 'text',
  'source?': 'text',
  'type?': 'text',
  'product?': readProduct,
  'favorited?': 'flag',
  'hidden?': 'flag',
  'verified?': 'flag',
  'state?': 'text',
  'users?': [readUser],
  'features?': ['text'],
  'balances?': readBalances,
  'loan_details?': readLoanDetails,
  'metadata?': 'record',
});

/**
 * Validates an account and removes its null fields, so that a fetched account equals its persisted copy, which lacks
 * them.
 */
export function readAccount(value: unknown): AccountRecord {
  const { id, ...members } = readMembers(value);
  return { id, ...Object.fromEntries(Object.entries(members).filter(([, member]) => member !== undefined)) };
}
