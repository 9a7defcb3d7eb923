/*
 * Registers the HTTP routes through which members list, view, change, link, verify and unlink
 * accounts. Routes with an account id look it up with the member's id through `ledger.getOwn`, and
 * every account in an answer passes through `describe`, which adapts it to the member's rights.
 * Linking takes one of two paths: by account number, followed by a second request that confirms
 * two deposited amounts, or through a partner, which links the accounts it finds in one step.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { AccountRecord } from '@/library';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { mayPayFrom } from '../../server/rights.ts';
import {
  BY_ID,
  CENTS,
  changes,
  FILLED,
  FLAG,
  fields,
  listOf,
  oneOf,
  ROUTING_NUMBER,
  type Schema,
  YES,
} from '../../server/schemas.ts';
import { requireSudo } from '../sudo/routes.ts';
import { confirm, link, MICRO_DEPOSITS } from './externalAccounts.ts';
import { type BankAccount, describeAccount } from './ledger.ts';
import { removeAccountReferences } from './removeAccountReferences.ts';

/** `name` and `nickname` both set the member's nickname for the account. */
const CHANGES = changes({ favorited: FLAG, hidden: FLAG, name: FILLED, nickname: FILLED });

/**
 * Allows 1 to 17 characters, of which the first must be a digit.
 */
const ACCOUNT_NUMBER: Schema<string> = { type: 'string', pattern: '^[0-9][0-9=]{0,16}$' };

const EXTERNAL_ACCOUNT = fields(
  {
    account_number: ACCOUNT_NUMBER,
    routing_number: ROUTING_NUMBER,
    product_type: oneOf('checking', 'savings'),
    account_purpose: oneOf('personal', 'business'),
    agreement: YES,
  },
  { description: FILLED },
);

/** Accounts that the partner finds after the member has signed in to another bank. */
const FOUND_BY_PARTNER = [
  { name: 'Lakeside Checking', number: '30014409', routing: '011600062', product: 'checking' },
  { name: 'Lakeside Savings', number: '30014417', routing: '011600062', product: 'savings' },
];

export const accounts: Area = (api, bank) => {
  const { accounts: ledger } = bank;
  /** Removes the features for payments from an account that the member may only view. */
  const describe = (account: BankAccount, memberId: string): AccountRecord => {
    const described = describeAccount(account, memberId);
    const mayPay = mayPayFrom(bank.members.get(memberId), account);
    // Without the right to pay, a checking account loses `transfer_source`, `ach_source` and
    // `check_withdrawal`, but keeps its destinations, `stop_payment` and `check_order`.
    const features = described.features?.filter((feature) => mayPay || !/_source$|^check_withdrawal$/.test(feature));
    return { ...described, features };
  };
  const tell = (list: BankAccount[], memberId: string) => list.map((account) => describe(account, memberId));

  const checkSudo = requireSudo(bank);
  // Reads the setting on each request, so a change applies at once. Returning the promise makes
  // Fastify wait for the check before it runs the handler.
  const checkSudoToLink = async (request: FastifyRequest) =>
    bank.institution.privateRecord.sudo_mode_required_for_add_external_account ? checkSudo(request) : undefined;
  // Used by both routes that add accounts. Unlinking and confirming amounts need the same right,
  // but not the sudo check.
  const linking = { config: { right: 'link accounts' }, preHandler: checkSudoToLink } as const;
  const byId = { schema: { params: BY_ID } };

  /** `force_update` has no effect, because the balances are always up to date. */
  const refresh = { schema: { querystring: fields({}, { force_update: oneOf('true') }) } };
  api.get('/accounts/', refresh, async ({ memberId }) => ({ accounts: tell(ledger.findAll(memberId), memberId) }));

  api.get('/accounts/sorting', async ({ memberId }) => ({ account_sorting: ledger.sorting.get(memberId) ?? [] }));

  api.get('/accounts/:id/', byId, async ({ params, memberId }) => ({
    account: describe(ledger.getOwn(memberId, params.id), memberId),
  }));

  api.put('/accounts/:id', { schema: { params: BY_ID, body: CHANGES } }, async ({ params, body, memberId }) => {
    const account = ledger.getOwn(memberId, params.id);
    // If both names are sent, `nickname` wins. `flags` keeps only `favorited` and `hidden`.
    const { name, nickname = name, ...flags } = body;
    // Refuses only to set the flag; `favorited: false` passes for any account.
    if (flags.favorited && account.record.source !== 'institution') {
      throw createHttpError(400, 'not_allowed', 'Only our own accounts can be favorites.');
    }
    // Later spreads win, so fields that the request omits keep their values: `hidden: true` alone
    // leaves an existing nickname in place. The entry belongs to this member, so other holders see
    // no change.
    account.holders.set(memberId, { ...account.holders.get(memberId), ...flags, ...(nickname && { nickname }) });
    return { account: describe(account, memberId) };
  });

  const unlinking = { config: { right: 'link accounts' }, schema: { params: BY_ID } } as const;
  api.delete('/accounts/:id', unlinking, async ({ params, memberId }) => {
    const account = ledger.getOwn(memberId, params.id);
    if (account.record.source === 'institution') {
      throw createHttpError(400, 'not_allowed', 'Only accounts at other banks can be unlinked.');
    }
    // Takes away only this member's access; other holders keep the account. The next call then
    // clears what the member had set up for it.
    account.holders.delete(memberId);
    removeAccountReferences(bank, memberId, params.id);
    return {};
  });

  api.post('/accounts', { ...linking, schema: { body: EXTERNAL_ACCOUNT } }, async ({ body, memberId }) => {
    const { account_number: number, routing_number: routing, product_type: product, description } = body;
    // Compares the routing number and the last four characters, so `90017731` is looked up as
    // `7731`. Another account at the same bank with the same ending also counts as linked.
    const isLinked = ledger
      .findAll(memberId)
      .some(({ record }) => record.routing === routing && record.number === number.slice(-4));
    if (isLinked) {
      throw createHttpError(400, 'already_linked', 'This account has been linked already.');
    }
    const name = description ?? `External ${product}`;
    const account = link(ledger, memberId, { id: randomUUID(), name, number, routing, product }, MICRO_DEPOSITS);
    return { account: describe(account, memberId) };
  });

  api.post('/accounts/verify', linking, async ({ memberId }) => {
    const found = FOUND_BY_PARTNER.map((external) => {
      // Built from the member and the number, unlike the random id above, so a repeated request
      // finds the existing account instead of linking it twice.
      const id = `${memberId}-${external.number}`;
      return ledger.find(memberId, id) ?? link(ledger, memberId, { ...external, id });
    });
    return { accounts: tell(found, memberId) };
  });

  // `maxItems` caps the list at two, so a single attempt cannot carry a longer list of guesses.
  const deposits = fields({ amounts: { ...listOf(CENTS, 2), maxItems: 2 } });
  api.post(
    '/accounts/:id/verify',
    { config: { right: 'link accounts' }, schema: { params: BY_ID, body: deposits } },
    async ({ params, body, memberId }) => {
      const account = ledger.getOwn(memberId, params.id);
      // Also refuses accounts on which the number of attempts is not set.
      if (!account.attemptsLeft) {
        throw createHttpError(400, 'no_attempts_left', 'Please call us to verify this account.');
      }
      // Counts the attempt before checking it. With one left, wrong amounts still answer
      // `wrong_amounts`, and the next request gets `no_attempts_left`.
      account.attemptsLeft -= 1;
      if (!confirm(account, body.amounts)) {
        throw createHttpError(400, 'wrong_amounts', 'These are not the amounts that we sent.');
      }
      return { account: describe(account, memberId) };
    },
  );

  // The partner's page identifies the account by its URL, and the member by the cookie.
  api.get('/signed_urls/check_order/urls/:id', byId, async ({ params, memberId }) => {
    const { record } = ledger.getOwn(memberId, params.id);
    // Among our own products, only checking has this feature.
    if (!record.features?.includes('check_order')) {
      throw createHttpError(404, 'no_checks', 'This account has no checks.');
    }
    // Both ids are new for each request. The cookie is part of the JSON answer, not a header of
    // this response.
    return {
      url: `https://checks.example/order/${randomUUID()}`,
      headers: { 'Set-Cookie': `member=${randomUUID()}; Secure; HttpOnly` },
    };
  });

  api.get('/accounts/:id/holds', byId, async ({ params, memberId }) => ({
    holds: ledger.getOwn(memberId, params.id).holds,
  }));
};
