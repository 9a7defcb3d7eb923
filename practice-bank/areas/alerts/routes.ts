/*
 * Serves alerts in three sections of the URL, and saved searches. One loop registers the same five
 * routes for each section, and `KINDS` supplies what differs: the alert types and their fields.
 * All sections share one book of alerts, so lists are filtered by type. Account ids in a request
 * are checked before anything is stored, and changes need the `requireSudo` step.
 */
import { randomUUID } from 'node:crypto';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, fields, ID, listOf, oneOf, type Schema } from '../../server/schemas.ts';
import { requireSudo } from '../sudo/routes.ts';
import { type Alert, createAlerts, createSavedSearches } from './records.ts';

const CHANNEL = oneOf('push', 'sms', 'email');
/**
 * At least one channel is required and none may appear twice.
 */
const CHANNELS: Schema<string[]> = { ...listOf(CHANNEL, 1), uniqueItems: true };
const NOTHING: Schema<null> = { type: 'null' };
const DOLLARS: Schema<number> = { type: 'number', minimum: 0, multipleOf: 0.01 };
/**
 * Accepts null or a condition such as `amount>500` or `amount>12.50`; three decimals are refused.
 * In JSON Schema a pattern applies only to strings, so null passes.
 */
const CONDITION: Schema<string | null> = { type: ['string', 'null'], pattern: '^amount>[0-9]+([.][0-9]{1,2})?$' };
/**
 * Accepts one or more two-letter days, such as `RRULE:FREQ=WEEKLY;BYDAY=MO,FR`. The letters
 * themselves aren't compared with a list of days.
 */
const WEEKLY: Schema<string> = { type: 'string', pattern: '^RRULE:FREQ=WEEKLY;BYDAY=[A-Z]{2}(,[A-Z]{2})*$' };
const DAYS: Schema<number> = { type: 'integer', minimum: 0, maximum: 7 };

const TRANSACTION = { transaction_query: CONDITION, delivery_channels: CHANNELS };
const ACCOUNT = { subscribed_accounts: listOf(ID), delivery_channels: CHANNELS };
const LOAN = { delivery_channels: CHANNELS };

/** Fields of each type of alert, by the section of the URL, such as `/alerts/loan/`. */
const KINDS = {
  transaction: { credit: TRANSACTION, debit: TRANSACTION },
  account: {
    low_available_balance: { threshold_amount: DOLLARS, rrule: NOTHING, ...ACCOUNT },
    available_balance: { threshold_amount: NOTHING, rrule: WEEKLY, ...ACCOUNT },
  },
  loan: {
    loan_reminder: { reminder_days_offset: DAYS, ...LOAN },
    loan_overdue: { reminder_days_offset: NOTHING, ...LOAN },
  },
};

/**
 * A term is an account, a comparison of an amount or balance, or a plain word. Plain words can't
 * contain a colon or an angle bracket, so a misspelled filter such as `amuont>5` is refused
 * instead of being taken for text.
 */
const TERM = '(account:[^\\s:<>]+|(amount|balance)[<>][0-9]+([.][0-9]{1,2})?|[^\\s:<>]+)';
/**
 * Terms are separated by exactly one space: `balance<250.5 rent` is two terms. The outer group is
 * optional, so an empty query is valid.
 */
const QUERY: Schema<string> = { type: 'string', pattern: `^(${TERM}( ${TERM})*)?$` };

export const alerts: Area = (api, bank) => {
  const book = bank.records(createAlerts);
  const searches = bank.records(createSavedSearches);
  const preHandler = requireSudo(bank);

  // Throws at the first id that the member can't use. The default covers alerts without accounts,
  // such as those for loans, which pass unchecked.
  const checkAccounts = (memberId: string, ids: string[] = []) => {
    for (const id of ids) {
      if (!bank.accounts.find(memberId, id)) {
        throw createHttpError(404, 'account_not_found', 'There is no such account.');
      }
    }
  };

  for (const [partition, kinds] of Object.entries(KINDS)) {
    // Ties each `alert_key` to its own fields. A `low_available_balance` alert with a weekly rule
    // matches none of the schemas, because its `rrule` has to be null.
    const bodies = Object.entries(kinds).map(([kind, details]) => fields({ alert_key: oneOf(kind), ...details }));
    const body: Schema<Omit<Alert, 'id'>> = { anyOf: bodies };
    // Keeps only the types of this section, since the book also holds the alerts of the others.
    const listAlerts = (memberId: string) => book.list(memberId).filter(({ alert_key }) => alert_key in kinds);

    api.get(`/alerts/${partition}/`, async ({ memberId }) => ({ results: listAlerts(memberId) }));

    api.get(`/alerts/${partition}/:id/`, { schema: { params: BY_ID } }, async ({ params, memberId }) =>
      book.get(memberId, params.id),
    );

    api.post(`/alerts/${partition}/`, { preHandler, schema: { body } }, async ({ body, memberId }) => {
      checkAccounts(memberId, body.subscribed_accounts);
      // A member can create one alert of each type, so a second `debit` alert gets a 409 until the
      // first is deleted.
      if (listAlerts(memberId).some(({ alert_key }) => alert_key === body.alert_key)) {
        throw createHttpError(409, 'alert_exists', 'This alert is on already.');
      }
      return book.add(memberId, { id: randomUUID(), ...body });
    });

    api.put(
      `/alerts/${partition}/:id/`,
      { preHandler, schema: { params: BY_ID, body } },
      async ({ params, body, memberId }) => {
        checkAccounts(memberId, body.subscribed_accounts);
        // Overwrites the record in place and nothing is saved afterwards, so this relies on `get`
        // returning the stored object itself.
        return Object.assign(book.get(memberId, params.id), body);
      },
    );

    api.delete(
      `/alerts/${partition}/:id/`,
      { preHandler, schema: { params: BY_ID } },
      async ({ params, memberId }, reply) => {
        book.remove(memberId, params.id);
        return reply.code(204).send();
      },
    );
  }

  api.get('/saved_searches/', async ({ memberId }) => ({ saved_searches: searches.list(memberId) }));

  const search = fields({ model: oneOf('transaction'), alert_type: CHANNEL, query: QUERY });
  api.post('/saved_searches/', { preHandler, schema: { body: search } }, async ({ body, memberId }) => {
    // Finds the account term at the start of the query or after a space: `account:ada-checking
    // amount>1000` yields `ada-checking`. A query without such a term has no account to check.
    const accountId = /(?:^| )account:(\S+)/.exec(body.query)?.[1];
    checkAccounts(memberId, accountId ? [accountId] : []);
    return searches.add(memberId, { id: randomUUID(), ...body });
  });

  api.delete('/saved_searches/:id/', { preHandler, schema: { params: BY_ID } }, async ({ params, memberId }, reply) => {
    searches.remove(memberId, params.id);
    return reply.code(204).send();
  });
};
