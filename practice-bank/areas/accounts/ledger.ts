import type { AccountBalances, AccountRecord, AccountSort, Cents } from '@/library';

/** One movement of money on one account. */
export interface Booking {
  /** Of two bookings, the later one has the greater id. */
  id: string;
  account_id: string;
  /** As it is for the member: negative when money leaves them, also when a card or a loan pays for them. */
  amount: Cents;
  description: string;
  category: string;
  created_at: string;
  /** Null while the booking is pending. */
  settled_at: string | null;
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
  bookings: Booking[];
  holds: Hold[];
  /** Of a card or a line of credit. */
  creditLimit?: Cents;
  /** What a linked account waits for: the amounts of the two deposits that the bank sent to it. */
  microDeposits?: Cents[];
  attemptsLeft?: number;
}

export interface NewBooking {
  amount: Cents;
  description: string;
  category?: string;
  isPending?: boolean;
  at?: Date;
}

function sum(amounts: Cents[]): Cents {
  return amounts.reduce((total, amount) => total + amount, 0);
}

/** Balances are kept nowhere: they follow from what was booked and held. */
export function getBalances({ record, bookings, holds, creditLimit }: BankAccount): AccountBalances {
  if (record.source !== 'institution') {
    return { available: null, ledger: null, primary: null };
  }
  const settled = sum(bookings.filter(({ settled_at }) => settled_at).map(({ amount }) => amount));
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
  let bookingCount = 0;

  return {
    sorting,

    open(account: Pick<BankAccount, 'record' | 'holders'> & Partial<BankAccount>): BankAccount {
      const opened = { bookings: [], holds: [], ...account };
      accounts.set(opened.record.id, opened);
      return opened;
    },

    /** Nothing when there is no such account or it isn't the member's. */
    find(memberId: string | undefined, accountId: string): BankAccount | undefined {
      const account = accounts.get(accountId);
      return account?.holders.has(memberId ?? '') ? account : undefined;
    },

    findAll(memberId: string | undefined): BankAccount[] {
      return [...accounts.values()].filter(({ holders }) => holders.has(memberId ?? ''));
    },

    /** Every movement of money passes here. Who moves some between two accounts books on both. */
    book(account: BankAccount, { amount, description, category = 'Transfer', isPending, at = new Date() }: NewBooking) {
      bookingCount += 1;
      const created_at = at.toISOString();
      const booking: Booking = {
        id: `${at.getTime()}-${String(bookingCount).padStart(6, '0')}`,
        account_id: account.record.id,
        amount,
        description,
        category,
        created_at,
        settled_at: isPending ? null : created_at,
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
