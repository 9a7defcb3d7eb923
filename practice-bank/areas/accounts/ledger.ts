import { addMonths } from 'date-fns/addMonths';
import { formatISO } from 'date-fns/formatISO';
import { parseISO } from 'date-fns/parseISO';
import type { AccountBalances, AccountRecord, AccountSort, Cents } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createClock, formatDay, formatTime } from '../../server/clock.ts';
import { createHttpError, createPaymentError } from '../../server/refusals.ts';

/**
 * One movement of money on one account. The amount is as it is for the member: negative when money leaves them, also when
 * a card or a loan pays for them.
 */
export interface Booking extends TransactionRecord {
  description: string;
  created_at: string;
  /** Null while the booking is pending, as is the balance after it. What is owed reads as a negative one. */
  settled_at: string | null;
  ledger_balance: Cents | null;
}

export interface Hold {
  id: string;
  description: string;
  expires_at: string;
  amount: Cents;
}

/** What each member sees their own way, also on an account that several hold. */
type Preferences = Pick<AccountRecord, 'favorited' | 'hidden' | 'nickname'>;

export interface BankAccount {
  record: Omit<AccountRecord, 'balances' | keyof Preferences>;
  /** The members who may use it, each with their preferences. */
  holders: Map<string, Preferences>;
  /** The oldest first. */
  bookings: Booking[];
  /** What the pending ones will take, as a negative amount. */
  leaving: Cents;
  holds: Hold[];
  /** Of a card or a line of credit. */
  creditLimit?: Cents;
  /** What a linked account waits for: the amounts of the two deposits that the bank sent to it. */
  microDeposits?: Cents[];
  attemptsLeft?: number;
}

export interface NewBooking
  extends Pick<TransactionRecord, 'amount' | 'category' | 'source' | 'check' | 'location' | 'metadata' | 'note'> {
  description: string;
  isPending?: boolean;
  at?: Date;
}

/** One movement of money between two accounts, with what each side reads about it. */
interface LedgerTransfer {
  from: BankAccount;
  to: BankAccount;
  amount: Cents;
  descriptions: [paid: string, received: string];
  note?: string;
  at?: Date;
}

/** What all accounts hold together, and what they should. */
export interface AccountBooks {
  held: Cents;
  /** What came from outside, less what went there. */
  received: Cents;
  /** Accounts whose balance isn't the sum of what was booked on them. */
  faulty: string[];
}

function sum(amounts: Cents[]): Cents {
  return amounts.reduce((total, amount) => total + amount, 0);
}

function getSettledBalance({ bookings }: Pick<BankAccount, 'bookings'>): Cents {
  return bookings.findLast(({ settled_at }) => settled_at)?.ledger_balance ?? 0;
}

/** They follow from what was booked and held. */
export function getBalances(account: BankAccount): AccountBalances {
  const { record, holds, creditLimit, leaving } = account;
  if (record.source !== 'institution') {
    return { available: null, ledger: null, primary: null };
  }
  const settled = getSettledBalance(account);
  // Money that is still on its way in can't be spent yet.
  const usable = settled + leaving - sum(holds.map(({ amount }) => amount));
  if (record.type !== 'credit') {
    return { available: usable, ledger: settled, primary: usable };
  }
  // What a member owes reads as a positive balance.
  const owed = 0 - settled;
  return { available: creditLimit === undefined ? 0 : creditLimit + usable, ledger: owed, primary: owed };
}

/** What the member calls it. */
export function getName({ record, holders }: BankAccount, memberId = ''): string {
  return holders.get(memberId)?.nickname || record.name || '';
}

/** Refuses what the account can't pay. One at another bank is left to that bank. */
export function checkFunds(account: BankAccount, amount: Cents, memberId?: string): void {
  if (amount > (getBalances(account).available ?? Number.POSITIVE_INFINITY)) {
    throw createPaymentError('insufficient_funds', `There is not enough money in ${getName(account, memberId)}.`);
  }
}

/** After a payment that was high enough, the next one is due a month later. What is paid beyond it changes nothing. */
export function updateLoanPayment(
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

/** The accounts of a bank and everything booked on them. */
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

  /** What came due while nobody asked stands on its own day, below what was booked since. */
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

    /** Puts off what takes long to make until the member is there. */
    openWhenAsked(memberId: string, open: () => void): void {
      awaited.set(memberId, open);
    },

    open(account: Pick<BankAccount, 'record' | 'holders'> & Partial<BankAccount>): BankAccount {
      const opened = { bookings: [], leaving: 0, holds: [], ...account };
      accounts.set(opened.record.id, opened);
      return opened;
    },

    /** Whoever holds it. */
    get(accountId: string): BankAccount | undefined {
      if (!accounts.has(accountId)) {
        [...awaited.keys()].forEach(openAwaited);
      }
      return accounts.get(accountId);
    },

    /** Nothing when there is no such account or it isn't the member's. */
    find,

    /** The member's account, or the refusal that there is none. */
    getOwn(memberId: string, accountId: string): BankAccount {
      const account = find(memberId, accountId);
      if (!account) {
        throw createHttpError(404, 'account_not_found', 'There is no such account.');
      }
      return account;
    },

    /**
     * Money that comes from outside or, as a negative amount, goes there. What moves between two accounts is for `move`, and
     * what a member pays is for `pay` in server/pay.ts.
     */
    book(account: BankAccount, booking: NewBooking): Booking {
      received += booking.amount;
      return enter(account, booking);
    },

    /** Books on both accounts, so that no money is made or lost. */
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

/** The account as the bank describes it to one of its holders. */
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
