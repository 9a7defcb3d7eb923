import type { AccountBalances, AccountRecord, AccountSort, Cents } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';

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
  holds: Hold[];
  /** Of a card or a line of credit. */
  creditLimit?: Cents;
  /** What a linked account waits for: the amounts of the two deposits that the bank sent to it. */
  microDeposits?: Cents[];
  attemptsLeft?: number;
}

export interface NewBooking
  extends Pick<TransactionRecord, 'amount' | 'category' | 'source' | 'check' | 'location' | 'metadata'> {
  description: string;
  isPending?: boolean;
  at?: Date;
}

const BANK_CLOCK = { offsetMs: -5 * 60 * 60 * 1000, written: '-05:00' };

/** The bank writes times as its own clock in Vermont shows them, in winter and in summer. */
function writeTime(time: Date): string {
  return new Date(time.getTime() + BANK_CLOCK.offsetMs).toISOString().slice(0, -'Z'.length) + BANK_CLOCK.written;
}

function sum(amounts: Cents[]): Cents {
  return amounts.reduce((total, amount) => total + amount, 0);
}

function getSettledBalance({ bookings }: Pick<BankAccount, 'bookings'>): Cents {
  return bookings.findLast(({ settled_at }) => settled_at)?.ledger_balance ?? 0;
}

/** They follow from what was booked and held. */
export function getBalances(account: BankAccount): AccountBalances {
  const { record, bookings, holds, creditLimit } = account;
  if (record.source !== 'institution') {
    return { available: null, ledger: null, primary: null };
  }
  const settled = getSettledBalance(account);
  // Money that is still on its way in can't be spent yet.
  const leaving = sum(
    bookings.filter((booking) => !booking.settled_at && booking.amount < 0).map(({ amount }) => amount),
  );
  const usable = settled + leaving - sum(holds.map(({ amount }) => amount));
  if (record.type !== 'credit') {
    return { available: usable, ledger: settled, primary: usable };
  }
  // What a member owes reads as a positive balance.
  const owed = 0 - settled;
  return { available: creditLimit === undefined ? 0 : creditLimit + usable, ledger: owed, primary: owed };
}

/** The accounts of a bank and everything booked on them. */
export function createLedger() {
  const accounts = new Map<string, BankAccount>();
  const sorting = new Map<string, AccountSort[]>();
  const awaited = new Map<string, () => void>();
  let bookingCount = 0;

  function openAwaited(memberId: string): void {
    const open = awaited.get(memberId);
    awaited.delete(memberId);
    open?.();
  }

  function findAll(memberId = ''): BankAccount[] {
    openAwaited(memberId);
    return [...accounts.values()].filter(({ holders }) => holders.has(memberId));
  }

  return {
    sorting,
    findAll,

    /** Puts off what takes long to make until the member is there. */
    openWhenAsked(memberId: string, open: () => void): void {
      awaited.set(memberId, open);
    },

    open(account: Pick<BankAccount, 'record' | 'holders'> & Partial<BankAccount>): BankAccount {
      const opened = { bookings: [], holds: [], ...account };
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
    find(memberId = '', accountId: string): BankAccount | undefined {
      openAwaited(memberId);
      const account = accounts.get(accountId);
      return account?.holders.has(memberId) ? account : undefined;
    },

    /** Every movement of money passes here. Who moves some between two accounts books on both. */
    book(account: BankAccount, { isPending, at = new Date(), ...described }: NewBooking): Booking {
      bookingCount += 1;
      const created_at = writeTime(at);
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
      account.bookings.push(booking);
      return booking;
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
    balances: getBalances(account),
  };
}
