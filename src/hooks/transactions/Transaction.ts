/*
 * Turns stored transaction records into objects with formatted texts for screens. `deserialize`
 * replaces missing values, derives whether the transaction is pending and lets `describe` create
 * the texts. Lists are put in order by `sortByPostedDate`, and `calculatePendingBalances` relies
 * on that order to fill in balances through `setResultingBalance`, which keeps the number and its
 * text in step. Requests for images and updates use the given `sendRequest`, or `apiHttpClient` if
 * there is none.
 */
import { type Account, apiHttpClient, type Cents, type Dollars, formatUtils } from '@/library';
import { compareTransactionIds, type TransactionRecord } from '@/store/slices/transactionRecords';

/** Sends a request with the signature of the signed-in member. */
type SendRequest = (path: string, options: { method: string; payload?: object }) => Promise<unknown>;

/** The formatted texts of a transaction. */
interface TransactionOverview {
  description: string;
  /** Amount with its sign: "+$50.00". */
  amount: string;
  /** Balance after the transaction, or "--" if it is unknown. */
  resulting_balance: string;
  /** Posting date, or creation date of a pending transaction: "March 7, 2024". */
  key_date: string;
  postedDate: string;
  createdDate: string;
  raw_description: string;
  // The parts of a loan payment.
  principal: string;
  interest: string;
  escrow: string;
  fees: string;
  feesLate: string;
  feesNotLate: string;
  suspense: string;
}

interface TransactionFields {
  account?: Account;
  amount: Cents;
  category?: string;
  /**
   * An empty string if the record has no check.
   */
  check: TransactionRecord['check'] | '';
  /** Date in the format "3/7/2024", like `posted_date`. */
  creation_date: string;
  description?: string;
  raw_description?: string;
  id: string;
  /** The account's balance after the transaction. */
  resulting_balance?: Cents | null;
  location: NonNullable<TransactionRecord['location']>;
  merchant?: unknown;
  note?: string;
  posted_date: string;
  overview?: TransactionOverview;
  isPending: boolean;
  source?: string;
  tags?: string[];
  type: string;
  raw: Partial<TransactionRecord>;
}

/** Filter options for a search: money out of or into the account. */
export const SearchTransactionTypeOptions = [
  { display: 'Debit', value: 'debit' },
  { display: 'Credit', value: 'credit' },
] as const;

/**
 * Null needs its own test because `Number(null)` is 0, which would pass as a balance. Undefined
 * becomes NaN and is refused, while a real balance of 0 is accepted.
 */
export function isABalance(value: unknown): boolean {
  return value !== null && !Number.isNaN(Number(value));
}

function formatBalance(balance?: Cents | null): string {
  return isABalance(balance) ? formatUtils.currency(balance) : '--';
}

/**
 * The parts of a loan payment are in dollars, unlike amounts and balances, which are in cents.
 * `hasDecimal` tells the formatter so.
 */
function formatDollars(amount?: Dollars | null): string {
  return formatUtils.currency(amount, { hasDecimal: true });
}

/**
 * A record without spread details still gets all texts: the parts of the loan payment are then
 * formatted from undefined.
 */
function describe(record: TransactionRecord): TransactionOverview {
  const { settled_at, created_at, metadata } = record;
  const spread = metadata?.spread_details?.value ?? {};
  const postedDate = formatUtils.longMonthDayYear(settled_at);
  const createdDate = formatUtils.longMonthDayYear(created_at);
  return {
    description: formatUtils.removeExtraSpaces(record.description),
    amount: formatUtils.currency(record.amount, { hasSign: true }),
    resulting_balance: formatBalance(record.ledger_balance),
    key_date: settled_at ? postedDate : createdDate,
    postedDate,
    createdDate,
    raw_description: formatUtils.removeExtraSpaces(record.raw_description),
    principal: formatDollars(spread.principal_amount),
    interest: formatDollars(spread.interest_amount),
    escrow: formatDollars(spread.escrow),
    fees: formatDollars(spread.fees_amount),
    feesLate: formatDollars(spread.loan_hist_late_fee_amount),
    feesNotLate: formatDollars(spread.loan_hist_non_late_fee_amount),
    suspense: formatDollars(spread.suspense_amount),
  };
}

/** A transaction with formatted texts for screens, created from the stored record during the render. */
export class Transaction {
  readonly account?: Account;
  readonly amount: Cents;
  readonly category?: string;
  readonly check: TransactionFields['check'];
  readonly creation_date: string;
  readonly description?: string;
  readonly raw_description?: string;
  readonly id: string;
  /**
   * Not readonly, because the balance after a pending transaction is calculated after the object
   * has been created.
   */
  resulting_balance?: Cents | null;
  readonly location: TransactionFields['location'];
  readonly merchant?: unknown;
  readonly note?: string;
  readonly posted_date: string;
  /**
   * Replaced as a whole when the balance changes.
   */
  overview?: TransactionOverview;
  readonly isPending: boolean;
  readonly source?: string;
  readonly tags?: string[];
  readonly type: string;
  /**
   * The stored record itself, not a copy, so it must not be modified. Calculated balances don't
   * appear in it.
   */
  readonly raw: Partial<TransactionRecord>;

  constructor(fields: TransactionFields) {
    this.account = fields.account;
    this.amount = fields.amount;
    this.category = fields.category;
    this.check = fields.check;
    this.creation_date = fields.creation_date;
    this.description = fields.description;
    this.raw_description = fields.raw_description;
    this.id = fields.id;
    this.resulting_balance = fields.resulting_balance;
    this.location = fields.location;
    this.merchant = fields.merchant;
    this.note = fields.note;
    this.posted_date = fields.posted_date;
    this.overview = fields.overview;
    this.isPending = fields.isPending;
    this.source = fields.source;
    this.tags = fields.tags;
    this.type = fields.type;
    this.raw = fields.raw;
  }

  /**
   * Null becomes undefined for the category, note, source and tags, but an empty value for the
   * check, type and location, so these three can be read without a test for null.
   */
  static deserialize(record: TransactionRecord, account?: Account): Transaction {
    // Also decides `isPending`: an empty text here means that the transaction hasn't been posted.
    const postedDate = formatUtils.americanDate(record.settled_at);
    return new Transaction({
      account,
      amount: record.amount,
      category: record.category ?? undefined,
      check: record.check ?? '',
      creation_date: formatUtils.americanDate(record.created_at),
      description: record.description,
      raw_description: record.raw_description,
      id: record.id,
      resulting_balance: record.ledger_balance,
      location: record.location ?? {},
      merchant: record.merchant,
      note: record.note ?? undefined,
      posted_date: postedDate,
      overview: describe(record),
      isPending: !postedDate,
      source: record.source ?? undefined,
      tags: record.tags ?? undefined,
      type: record.type ?? '',
      raw: record,
    });
  }

  /**
   * Calculates the balances after pending transactions from the newest posted one. Expects the newest transaction
   * first.
   */
  static calculatePendingBalances(transactions: readonly Transaction[]): Transaction[] {
    // The balance after the next older transaction, or undefined before the first step.
    let balance: Cents | null | undefined;
    // Walks from the oldest to the newest, on a copy because `reverse` works in place. With a
    // posted balance of 10000 cents, a pending payment of -2500 results in 7500, and a newer
    // pending deposit of 500 in 8000.
    for (const transaction of [...transactions].reverse()) {
      // Without a known older balance there is nothing to add to, so the pending transaction keeps
      // what it has.
      if (transaction.isPending && isABalance(balance)) {
        transaction.setResultingBalance(Number(balance) + transaction.amount);
      }
      // Posted transactions pass on their own stored balance. If that is unknown, the sum stops
      // here, and newer pending ones aren't calculated from an even older balance.
      balance = transaction.resulting_balance;
    }
    // The array is new, but it holds the same objects, whose balances have been changed.
    return [...transactions];
  }

  /** Sorts the list in place: pending transactions first, then posted ones, both from newest to oldest. */
  static sortByPostedDate(transactions: Transaction[]): Transaction[] {
    // An empty date counts as 0 and a posted one as 1, so pending minus posted is -1 and pending
    // comes first. A difference of 0 falls through to the ids, compared in swapped order to put
    // the newest first. Dates themselves are never compared.
    return transactions.sort(
      (one, other) =>
        Number(Boolean(one.posted_date)) - Number(Boolean(other.posted_date)) ||
        compareTransactionIds(other.id, one.id),
    );
  }

  /**
   * Ignores null, undefined and NaN, so a known balance can't be erased.
   */
  setResultingBalance(balance?: Cents | null): void {
    if (!isABalance(balance)) {
      return;
    }
    this.resulting_balance = balance;
    // The text has to follow the number, or screens would show the old balance. A copy leaves the
    // previous overview untouched for whoever still holds it.
    if (this.overview) {
      this.overview = { ...this.overview, resulting_balance: formatBalance(balance) };
    }
  }

  getTransactionImage(sendRequest?: SendRequest): Promise<unknown> {
    const path = `transactions/${this.id}/images`;
    return sendRequest ? sendRequest(path, { method: 'GET' }) : apiHttpClient.fetch(path);
  }

  /**
   * Resolves with the reply and leaves this object as it is, so a changed note or tag doesn't show
   * up here. The payload is part of the options for `sendRequest`, but a separate third argument
   * for `apiHttpClient.fetch`.
   */
  update(payload: object, sendRequest?: SendRequest): Promise<unknown> {
    const path = `transactions/${this.id}`;
    return sendRequest
      ? sendRequest(path, { method: 'PUT', payload })
      : apiHttpClient.fetch(path, { method: 'PUT' }, payload);
  }
}
