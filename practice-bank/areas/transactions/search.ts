import type { BankAccount, Booking } from '../accounts/ledger.ts';

export interface TransactionsQuery {
  /** Search terms, and optionally the filter "is:settled" or "is:unsettled". */
  q: string;
  page?: string;
  per_page?: string;
  /** Id of the last transaction on the previous page. */
  after?: string;
}

const DEFAULT_PAGE_SIZE = 20;

function compareNewestFirst(one: Booking, other: Booking): number {
  return one.id === other.id ? 0 : one.id > other.id ? -1 : 1;
}

function getSearchText({ description, raw_description, amount, category, check, note, tags }: Booking): string {
  const dollars = (Math.abs(amount) / 100).toFixed(2);
  return [description, raw_description, dollars, category, check && `check ${check.number}`, note, ...(tags ?? [])]
    .join(' ')
    .toLowerCase();
}

/** True if the text contains the search term. A term like -$1,234.56 also matches the plain number. */
function isIn(text: string, word: string): boolean {
  const isAmount = /^[-+]?\$?\d[\d,]*\.?\d*$/.test(word);
  return text.includes(word) || (isAmount && text.includes(word.replaceAll(/[-+$,]/g, '')));
}

function createFilter({ q, after }: TransactionsQuery): (booking: Booking) => boolean {
  const terms = q.toLowerCase().split(/\s+/).filter(Boolean);
  const words = terms.filter((term) => !term.startsWith('is:'));
  return (booking) =>
    (!after || booking.id < after) &&
    !terms.includes(booking.settled_at ? 'is:unsettled' : 'is:settled') &&
    (words.length === 0 || words.every((word) => isIn(getSearchText(booking), word)));
}

/** Returns one page of the accounts' transactions, newest first. */
export function findTransactions(accounts: BankAccount[], query: TransactionsQuery) {
  const size = Number(query.per_page ?? DEFAULT_PAGE_SIZE);
  const end = Number(query.page ?? 1) * size;
  const found = accounts.map(({ bookings }) => bookings.filter(createFilter(query)));
  const total = found.reduce((count, { length }) => count + length, 0);
  // Each account's entries are sorted oldest first, so only the last ones can be on this page.
  const newest = found.flatMap((bookings) => bookings.slice(-end)).sort(compareNewestFirst);
  return { transactions: newest.slice(end - size, end), total, hasMore: total > end };
}
