import { addMonths } from 'date-fns/addMonths';
import { formatISO } from 'date-fns/formatISO';
import { parseISO } from 'date-fns/parseISO';
import type { AccountBalances, AccountRecord, AccountSort, Cents } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createClock, formatDay, formatTime } from '../../server/clock.ts';
import { createHttpError, createPaymentError } from '../../server/refusals.ts';

/** A ledger entry of one account. `amount` is negative for debits, including card purchases and loan interest. */
export interface Booking extends TransactionRecord {
  description: string;
  created_at: string;
  /** `settled_at` and `ledger_balance` are null while the entry is pending. Debt is a negative balance. */
  settled_at: string | null;
  ledger_balance: Cents | null;
}

export interface Hold {
  id: string;
  description: string;
  expires_at: string;
  amount: Cents;
}

/** Preferences that each holder of a shared account sets separately. */
type Preferences = Pick<AccountRecord, 'favorited' | 'hidden' | 'nickname'>;

export interface BankAccount {
  record: Omit<AccountRecord, 'balances' | keyof Preferences>;
  /** Preferences of each member with access to the account, by member id. */
  holders: Map<string, Preferences>;
  /** Ledger entries, oldest first. */
  bookings: Booking[];
  /** Sum of the pending debits, as a negative amount. */
  leaving: Cents;
  holds: Hold[];
  /** Only for credit cards and lines of credit. */
  creditLimit?: Cents;
  /** Amounts that the member must confirm to use an external account. Undefined once confirmed. */
  microDeposits?: Cents[];
  attemptsLeft?: number;
}

export interface NewBooking
  extends Pick<TransactionRecord, 'amount' | 'category' | 'source' | 'check' | 'location' | 'metadata' | 'note'> {
  description: string;
  isPending?: boolean;
  at?: Date;
}

interface LedgerTransfer {
  from: BankAccount;
  to: BankAccount;
  amount: Cents;
  descriptions: [paid: string, received: string];
  note?: string;
  at?: Date;
}

/** Totals of all accounts. The ledger is balanced if `held` equals `received`. */
export interface AccountBooks {
  held: Cents;
  /** Money that entered the bank, minus money that left it. */
  received: Cents;
  /** Ids of accounts whose balance differs from the sum of their entries. */
  faulty: string[];
}

function sum(amounts: Cents[]): Cents {
  return amounts.reduce((total, amount) => total + amount, 0);
}

function getSettledBalance({ bookings }: Pick<BankAccount, 'bookings'>): Cents {
  return bookings.findLast(({ settled_at }) => settled_at)?.ledger_balance ?? 0;
}

/** Calculates the balances from entries and holds. The balances of external accounts are unknown. */
export function getBalances(account: BankAccount): AccountBalances {
  const { record, holds, creditLimit, leaving } = account;
  if (record.source !== 'institution') {
    return { available: null, ledger: null, primary: null };
  }
  const settled = getSettledBalance(account);
  // Pending credits can't be spent yet, so only pending debits are included.
  const usable = settled + leaving - sum(holds.map(({ amount }) => amount));
  if (record.type !== 'credit') {
    return { available: usable, ledger: settled, primary: usable };
  }
  // The API returns debt as a positive balance.
  const owed = 0 - settled;
  return { available: creditLimit === undefined ? 0 : creditLimit + usable, ledger: owed, primary: owed };
}

export function getName({ record, holders }: BankAccount, memberId = ''): string {
  return holders.get(memberId)?.nickname || record.name || '';
}

/** Throws if the available balance is insufficient. External accounts pass, because their balance is unknown. */
export function checkFunds(account: BankAccount, amount: Cents, memberId?: string): void {
  if (amount > (getBalances(account).available ?? Number.POSITIVE_INFINITY)) {
    throw createPaymentError('insufficient_funds', `There is not enough money in ${getName(account, memberId)}.`);
  }
}

/** Records a loan payment. If it covers the minimum, the due date moves by a month, but only once a month. */
export function recordLoanPayment(
  { record: { loan_details: loan, metadata } }: BankAccount,
  amount: Cents,
  at: Date,
): void {
  const previous = metadata?.previous_payment_date ?? metadata?.previous_payment_at;
  if (previous) {
    previous.value = formatDay(at);
  }
  const isDue = loan?.next_payment_at && parseISO(loan.next_payment_at) <= addMonths(at, 1);
  if (loan?.next_payment_at && isDue && amount >= Number(loan.minimum_payment ?? 0)) {
    loan.next_payment_at = formatISO(addMonths(parseISO(loan.next_payment_at), 1), { representation: 'date' });
  }
}

export function createLedger(clock = createClock()) {
  const accounts = new Map<string, BankAccount>();
  const sorting = new Map<string, AccountSort[]>();
  const awaited = new Map<string, () => void>();
  let bookingCount = 0;
  let received: Cents = 0;

  function openAwaited(memberId: string): void {
    const open = awaited.get(memberId);
    awaited.delete(memberId);
    open?.();
  }

  function endHolds(account: BankAccount): void {
    account.holds = account.holds.filter(({ expires_at }) => Date.parse(expires_at) > clock.now().getTime());
  }

  function findAll(memberId: string): BankAccount[] {
    openAwaited(memberId);
    const found = [...accounts.values()].filter(({ holders }) => holders.has(memberId));
    found.forEach(endHolds);
    return found;
  }

  function find(memberId: string, accountId: string): BankAccount | undefined {
    openAwaited(memberId);
    const account = accounts.get(accountId);
    if (!account?.holders.has(memberId)) {
      return undefined;
    }
    endHolds(account);
    return account;
  }

  /** Removes and returns the entries after `at`, so that an overdue entry can be inserted in order. */
  function takeLater({ bookings }: BankAccount, at: Date): Booking[] {
    const isLater = (booking?: Booking) => booking && Date.parse(booking.created_at) > at.getTime();
    let place = bookings.length;
    while (isLater(bookings[place - 1])) {
      place -= 1;
    }
    return bookings.splice(place);
  }

  function enter(account: BankAccount, { isPending, at = clock.now(), ...described }: NewBooking): Booking {
    const later = takeLater(account, at);
    bookingCount += 1;
    const created_at = formatTime(at);
    const booking: Booking = {
      id: `${at.getTime()}-${String(bookingCount).padStart(6, '0')}`,
      account_id: account.record.id,
      category: 'Transfer',
      source: 'transfer',
      type: described.amount < 0 ? 'debit' : 'credit',
      raw_description: described.description.toUpperCase(),
      created_at,
      settled_at: isPending ? null : created_at,
      ledger_balance: isPending ? null : getSettledBalance(account) + described.amount,
      tags: [],
      ...described,
    };
    const moveBalance = (balance: Cents | null) => (isPending || balance === null ? balance : balance + booking.amount);
    account.bookings.push(
      booking,
      ...later.map((each) => Object.assign(each, { ledger_balance: moveBalance(each.ledger_balance) })),
    );
    if (isPending && booking.amount < 0) {
      account.leaving += booking.amount;
    }
    return booking;
  }

  return {
    sorting,
    findAll,

    /** Calls `open` when the member's accounts are first needed, because creating many transactions is slow. */
    openWhenAsked(memberId: string, open: () => void): void {
      awaited.set(memberId, open);
    },

    open(account: Pick<BankAccount, 'record' | 'holders'> & Partial<BankAccount>): BankAccount {
      const opened = { bookings: [], leaving: 0, holds: [], ...account };
      accounts.set(opened.record.id, opened);
      return opened;
    },

    /** Returns the account regardless of its holders. */
    get(accountId: string): BankAccount | undefined {
      if (!accounts.has(accountId)) {
        [...awaited.keys()].forEach(openAwaited);
      }
      return accounts.get(accountId);
    },

    /** Returns undefined if the account doesn't exist or the member has no access to it. */
    find,

    getOwn(memberId: string, accountId: string): BankAccount {
      const account = find(memberId, accountId);
      if (!account) {
        throw createHttpError(404, 'account_not_found', 'There is no such account.');
      }
      return account;
    },

    /** Books money that enters or leaves the bank. Use `move` between two accounts, and `pay` for members' payments. */
    book(account: BankAccount, booking: NewBooking): Booking {
      received += booking.amount;
      return enter(account, booking);
    },

    move({ from, to, amount, descriptions: [paid, gained], ...described }: LedgerTransfer): void {
      enter(from, { ...described, amount: -amount, description: paid });
      enter(to, { ...described, amount, description: gained });
    },

    sumUp(): AccountBooks {
      const all = [...accounts.values()];
      const settled = (account: BankAccount) =>
        sum(account.bookings.filter(({ settled_at }) => settled_at).map(({ amount }) => amount));
      return {
        held: sum(all.flatMap(({ bookings }) => bookings.map(({ amount }) => amount))),
        received,
        faulty: all.filter((account) => settled(account) !== getSettledBalance(account)).map(({ record }) => record.id),
      };
    },
  };
}

export type Ledger = ReturnType<typeof createLedger>;

/** Returns the account with the member's own preferences. */
export function describeAccount(account: BankAccount, memberId = ''): AccountRecord {
  return {
    ...account.record,
    favorited: false,
    hidden: false,
    nickname: null,
    ...account.holders.get(memberId),
    name: getName(account, memberId),
    balances: getBalances(account),
  };
}
