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
  /** What the member can use now: pending transactions and holds are taken off. */
  available?: Cents | null;
  /** The current balance, without what is pending or held. */
  ledger?: Cents | null;
  /** The figure that totals of several accounts add up. */
  primary?: Cents | null;
}

/** One of the bank's facts about an account. Its format is "currency" for dollars, "percentage" for a fraction, or "date". */
export interface MetadataEntry {
  value?: string | number | null;
  /** May be shown to the member. */
  public?: boolean;
  format?: string | null;
}

/** An account as the server describes it. */
export interface AccountRecord {
  id: string;
  /** The institution's name for it, which may end in a masked number. */
  name?: string;
  /** The member's own name for it. */
  nickname?: string | null;
  /** May hold a suffix after "=". */
  number?: string;
  routing?: string;
  check_micr?: string;
  /** "institution" for the institution's own accounts. Anything else is an account elsewhere that the member linked. */
  source?: string;
  type?: AccountType;
  product?: { type?: ProductType | (string & {}) | null };
  favorited?: boolean;
  hidden?: boolean;
  verified?: boolean;
  /** Of a linked account: "pending" until the member has confirmed it. */
  state?: 'pending' | 'active' | 'verified' | (string & {});
  users?: UserRecord[];
  /** What the account may do, such as "transfer_source" or "deposit_destination". */
  features?: string[];
  balances?: AccountBalances;
  loan_details?: {
    minimum_payment?: Cents | null;
    next_payment_at?: string | null;
    /** A fraction: 0.05 is 5 %. */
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

/** Leaves out what the bank gives as null, so that an account that was stored is still the same when it comes again. */
export function readAccount(value: unknown): AccountRecord {
  const { id, ...members } = readMembers(value);
  return { id, ...Object.fromEntries(Object.entries(members).filter(([, member]) => member !== undefined)) };
}
