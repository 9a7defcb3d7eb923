/*
 * Serves the member's transaction list, across all accounts or only the listed ones, and lets a
 * note or tags be changed. Both list routes hand their accounts to `tellPage`, which runs the
 * search and builds the link to the following page.
 */
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, changes, FILLED, fields, ID, listOf, type Schema, TEXT } from '../../server/schemas.ts';
import type { BankAccount } from '../accounts/ledger.ts';
import { findTransactions, type TransactionsQuery } from './search.ts';

/**
 * Accepts "1" to "9999". With a `per_page` of 0 the search would report that there is more, but
 * return no transactions.
 */
const POSITIVE: Schema<string> = { type: 'string', pattern: '^[1-9][0-9]{0,3}$' };
const SEARCH = fields({ q: TEXT }, { page: POSITIVE, per_page: POSITIVE, after: ID });

export const transactions: Area = (api, { accounts: ledger }) => {
  const tellPage = (accounts: BankAccount[], { url, query }: { url: string; query: TransactionsQuery }) => {
    const { transactions, total, hasMore } = findTransactions(accounts, query);
    // The next page continues after the last id shown. `page` has to go, because it counts from
    // `after`: keeping `page=2` would skip a page.
    const next = new URLSearchParams({ ...query, after: transactions.at(-1)?.id ?? '' });
    next.delete('page');
    return {
      transactions,
      links: hasMore ? { next: `${url.split('?')[0]}?${next}` } : {},
      meta: { total },
    };
  };

  api.get('/transactions/', { schema: { querystring: SEARCH } }, async (request) =>
    tellPage(ledger.findAll(request.memberId), request),
  );

  api.get(
    '/accounts/:ids/transactions/',
    { schema: { params: fields({ ids: ID }), querystring: SEARCH } },
    async (request) => {
      const ids = request.params.ids.split(',');
      return tellPage(
        ids.map((id) => ledger.getOwn(request.memberId, id)),
        request,
      );
    },
  );

  // A request changes either the note or the tags, not both.
  const change = changes({ note: TEXT, tags: listOf(FILLED) }, 1);
  api.put('/transactions/:id', { schema: { params: BY_ID, body: change } }, async ({ params, body, memberId }) => {
    // Searching only the member's own accounts gives another member's transaction the same 404 as
    // an unknown id.
    const bookings = ledger.findAll(memberId).flatMap((account) => account.bookings);
    const transaction = bookings.find(({ id }) => id === params.id);
    if (!transaction) {
      throw createHttpError(404, 'transaction_not_found', 'There is no such transaction.');
    }
    return { transaction: Object.assign(transaction, body) };
  });
};
