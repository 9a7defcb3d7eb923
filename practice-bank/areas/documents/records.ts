/*
 * Derives monthly statements from a member's accounts and bookings instead of storing them.
 * `listStatements` combines the past months with the accounts that have statements, and
 * `readStatement` searches that same list by id before it creates the PDF. A statement's content
 * therefore follows the current bookings, and its id stays valid only while its month is among the
 * listed ones.
 */
import type { Cents } from '@/library';
import type { StatementDocument } from '@/store/slices/statements';
import type { Bank } from '../../bank.ts';
import { formatDay } from '../../server/clock.ts';
import { createHttpError } from '../../server/refusals.ts';
import { type BankAccount, type Booking, getName } from '../accounts/ledger.ts';
import { createPdf, type PdfText } from './createPdf.ts';

const MONTHS = 14;
/**
 * The last row of a full page is at 90 + 39 * 16 = 714 points, which still fits the page height of
 * 792.
 */
const ROWS_PER_PAGE = 40;

/** The type of statement for each product. Other products have no statements. */
const TYPES = new Map([
  ['checking', { type: 'account_statement', type_label: 'Accounts' }],
  ['savings', { type: 'account_statement', type_label: 'Accounts' }],
  ['certificate_of_deposit', { type: 'account_statement', type_label: 'Accounts' }],
  ['money_market', { type: 'account_statement', type_label: 'Accounts' }],
  ['loan', { type: 'account_statement', type_label: 'Accounts' }],
  ['mortgage', { type: 'account_statement', type_label: 'Accounts' }],
  ['line_of_credit', { type: 'account_statement', type_label: 'Accounts' }],
  ['credit_card', { type: 'card_statement', type_label: 'Cards' }],
]);

interface Statement {
  account: BankAccount;
  /** Last day of the statement's month, such as 2024-03-31. */
  day: string;
  document: StatementDocument;
}

/** Returns the last day of each of the past `MONTHS` months, newest first. */
function listLastDays(now: Date): string[] {
  // The month counts from 1 here, but from 0 in `Date.UTC`, where day 0 means the last day of the
  // month before. For 2024-04-10, index 0 gives `Date.UTC(2024, 3, 0)`, which is 2024-03-31, and
  // index 1 gives 2024-02-29. The current month is never listed, and negative months roll over
  // into the previous year.
  const [year = 0, month = 0] = formatDay(now).split('-').map(Number);
  return Array.from({ length: MONTHS }, (_, index) => {
    const lastDay = new Date(Date.UTC(year, month - 1 - index, 0));
    return lastDay.toISOString().slice(0, 'yyyy-MM-dd'.length);
  });
}

/** Returns the member's statements, newest first. */
export function listStatements(bank: Bank, memberId: string): Statement[] {
  const accounts = bank.accounts.findAll(memberId);
  return listLastDays(bank.clock.now()).flatMap((day) =>
    accounts.flatMap((account) => {
      const type = TYPES.get(account.record.product?.type ?? '');
      // Skips products without an entry in `TYPES`, and accounts whose source isn't the
      // institution itself.
      if (!type || account.record.source !== 'institution') {
        return [];
      }
      // Account and month make the id unique, such as `<account id>.2024-03`. `readStatement`
      // depends on it being the same for each request.
      const id = `${account.record.id}.${day.slice(0, 'yyyy-MM'.length)}`;
      const created_at = `${day}T20:00:00.000-05:00`;
      const description = getName(account, memberId);
      return [{ account, day, document: { id, created_at, description, ...type, url: `documents/${id}/` } }];
    }),
  );
}

/**
 * Returns text such as “-1,234.56” for -123456. It has only digits, commas, periods and hyphens,
 * the characters that `createPdf` can measure for right alignment.
 */
function formatMoney(cents: Cents): string {
  const sign = cents < 0 ? '-' : '';
  return sign + (Math.abs(cents) / 100).toLocaleString('en-US', { minimumFractionDigits: 2 });
}

function createRow({ settled_at, description, raw_description, amount }: Booking, y: number): PdfText[] {
  return [
    { text: (settled_at ?? '').slice(0, 'yyyy-MM-dd'.length), x: 54, y },
    { text: description || raw_description || 'Check', x: 140, y },
    { text: formatMoney(amount), x: 558, y, isRight: true },
  ];
}

/** Creates a statement with a summary page, followed by all transactions of the month. */
function createStatementPdf({ account, day, document }: Statement): Buffer {
  // ISO dates sort like text, so comparing the first ten characters is enough. Bookings that
  // haven't settled are left out.
  const settled = account.bookings.filter(({ settled_at }) => settled_at && settled_at.slice(0, day.length) <= day);
  const month = day.slice(0, 'yyyy-MM'.length);
  const movements = settled.filter(({ settled_at }) => settled_at?.startsWith(month));
  // Takes the balance after the last settled booking, so `account.bookings` must be in order of
  // settlement, oldest first. An account without settled bookings ends at 0.
  const end = settled.at(-1)?.ledger_balance ?? 0;
  // Works backwards from the end: with 150000 at the end and movements of 10000 and -2500, the
  // month began at 142500.
  const begin = end - movements.reduce((sum, { amount }) => sum + amount, 0);
  const sums = [
    ['Balance at the beginning', formatMoney(begin)],
    ['Transactions', String(movements.length)],
    ['Balance at the end', formatMoney(end)],
  ] as const;
  const summary: PdfText[] = [
    { text: 'Maple River Credit Union', x: 54, y: 80, size: 22, isBold: true },
    { text: document.description ?? '', x: 54, y: 130, size: 16 },
    { text: `Account ending in ${account.record.number?.slice(-4)}, month ending on ${day}`, x: 54, y: 152 },
    ...sums.flatMap(([label, value], index) => [
      { text: label, x: 54, y: 200 + index * 24, size: 13 },
      { text: value, x: 558, y: 200 + index * 24, size: 13, isRight: true },
    ]),
  ];
  // A month without transactions still gets one page with just the heading, and 41 transactions
  // need two pages.
  const pages = Array.from({ length: Math.max(1, Math.ceil(movements.length / ROWS_PER_PAGE)) }, (_, page) => [
    { text: 'Transactions', x: 54, y: 60, size: 16, isBold: true },
    ...movements
      .slice(page * ROWS_PER_PAGE, (page + 1) * ROWS_PER_PAGE)
      .flatMap((booking, row) => createRow(booking, 90 + row * 16)),
  ]);
  return createPdf([summary, ...pages]);
}

export function readStatement(bank: Bank, memberId: string, id: string): Buffer {
  // Searching only the member's own statements makes another member's id end in the same 404 as an
  // unknown one.
  const statement = listStatements(bank, memberId).find(({ document }) => document.id === id);
  if (!statement) {
    throw createHttpError(404, 'document_not_found', 'There is no such document.');
  }
  return createStatementPdf(statement);
}

/** Creates the sample that members have to view before they switch to paperless statements. */
export function createSamplePdf(): Buffer {
  const createPage = (title: string, text: string): PdfText[] => [
    { text: title, x: 54, y: 80, size: 22, isBold: true },
    { text, x: 54, y: 120, size: 13 },
  ];
  return createPdf([
    createPage('Sample statement', 'This is what your statement looks like.'),
    createPage('Transactions', 'Here you find every transaction of the month.'),
  ]);
}
