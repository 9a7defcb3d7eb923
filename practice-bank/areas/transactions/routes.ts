import type { FastifyRequest } from 'fastify';
import { type Area, refusal } from '../../server/area.ts';
import type { BankAccount } from '../accounts/ledger.ts';
import { findTransactions, type TransactionsQuery } from './search.ts';

const COUNT = { type: 'string', pattern: '^[1-9][0-9]{0,3}$' };

const QUERY_SCHEMA = {
  type: 'object',
  required: ['q'],
  additionalProperties: false,
  properties: { q: { type: 'string' }, page: COUNT, per_page: COUNT, after: { type: 'string', minLength: 1 } },
};

/** One of the two at a time. */
const CHANGE_SCHEMA = {
  type: 'object',
  minProperties: 1,
  maxProperties: 1,
  additionalProperties: false,
  properties: { note: { type: 'string' }, tags: { type: 'array', items: { type: 'string', minLength: 1 } } },
};

export const transactions: Area = (api, { accounts: ledger }) => {
  const tellPage = (accounts: BankAccount[], { url, query }: FastifyRequest<{ Querystring: TransactionsQuery }>) => {
    const { transactions, total, hasMore } = findTransactions(accounts, query);
    const next = new URLSearchParams({ ...query, after: transactions.at(-1)?.id ?? '' });
    next.delete('page');
    return {
      transactions,
      links: hasMore ? { next: `${url.split('?')[0]}?${next}` } : {},
      meta: { total },
    };
  };

  api.get<{ Querystring: TransactionsQuery }>(
    '/transactions/',
    { schema: { querystring: QUERY_SCHEMA } },
    async (request) => tellPage(ledger.findAll(request.memberId), request),
  );

  api.get<{ Params: { ids: string }; Querystring: TransactionsQuery }>(
    '/accounts/:ids/transactions/',
    { schema: { querystring: QUERY_SCHEMA } },
    async (request, reply) => {
      const accounts = request.params.ids.split(',').map((id) => ledger.find(request.memberId, id));
      const known = accounts.filter((account) => account !== undefined);
      return known.length === accounts.length
        ? tellPage(known, request)
        : reply.code(404).send(refusal('account_not_found', 'There is no such account.'));
    },
  );

  api.put<{ Params: { id: string }; Body: { note: string } | { tags: string[] } }>(
    '/transactions/:id',
    { schema: { body: CHANGE_SCHEMA } },
    async ({ params, body, memberId }, reply) => {
      const bookings = ledger.findAll(memberId).flatMap((account) => account.bookings);
      const transaction = bookings.find(({ id }) => id === params.id);
      return transaction
        ? { transaction: Object.assign(transaction, body) }
        : reply.code(404).send(refusal('transaction_not_found', 'There is no such transaction.'));
    },
  );
};
