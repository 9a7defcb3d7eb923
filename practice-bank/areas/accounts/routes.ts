import { randomInt, randomUUID } from 'node:crypto';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { AccountRecord, Cents } from '@/library';
import { type Area, refusal } from '../../server/area.ts';
import { requireSudo } from '../sudo/routes.ts';
import { confirm, link } from './externalAccounts.ts';
import { type BankAccount, describeAccount } from './ledger.ts';

interface Changes {
  favorited?: boolean;
  hidden?: boolean;
  /** The member's own name for the account, under either of two names. */
  name?: string;
  nickname?: string;
}

interface ExternalAccountForm {
  account_number: string;
  routing_number: string;
  product_type: string;
  account_purpose: string;
  agreement: true;
  description?: string;
}

const CHANGE_SCHEMA = {
  type: 'object',
  minProperties: 1,
  additionalProperties: false,
  properties: {
    favorited: { type: 'boolean' },
    hidden: { type: 'boolean' },
    name: { type: 'string', minLength: 1 },
    nickname: { type: 'string', minLength: 1 },
  },
};

const FORM_SCHEMA = {
  type: 'object',
  required: ['account_number', 'routing_number', 'product_type', 'account_purpose', 'agreement'],
  additionalProperties: false,
  properties: {
    account_number: { type: 'string', pattern: '^[0-9=]{4,17}$' },
    routing_number: { type: 'string', pattern: '^[0-9]{9}$' },
    product_type: { enum: ['checking', 'savings'] },
    account_purpose: { enum: ['personal', 'business'] },
    agreement: { const: true },
    description: { type: 'string', minLength: 1 },
  },
};

const AMOUNTS_SCHEMA = {
  type: 'object',
  required: ['amounts'],
  properties: { amounts: { type: 'array', minItems: 2, maxItems: 2, items: { type: 'integer', minimum: 1 } } },
};

/** What the partner finds when a member signs in at another bank there. */
const FOUND_BY_PARTNER = [
  { name: 'Lakeside Checking', number: '30014409', routing: '011600062', product: 'checking' },
  { name: 'Lakeside Savings', number: '30014417', routing: '011600062', product: 'savings' },
];

export const accounts: Area = (api, bank) => {
  const { accounts: ledger } = bank;
  const tell = (list: BankAccount[], memberId?: string): AccountRecord[] =>
    list.map((account) => describeAccount(account, memberId));
  const refuseUnknown = (reply: FastifyReply) =>
    reply.code(404).send(refusal('account_not_found', 'There is no such account.'));

  const checkSudo = requireSudo(bank);
  const requireSudoToLink = async (request: FastifyRequest, reply: FastifyReply) =>
    bank.institution.privateRecord.sudo_mode_required_for_add_external_account ? checkSudo(request, reply) : undefined;

  api.get('/accounts/', async ({ memberId }) => ({ accounts: tell(ledger.findAll(memberId), memberId) }));

  api.get('/accounts/sorting', async ({ memberId = '' }) => ({ account_sorting: ledger.sorting.get(memberId) ?? [] }));

  api.get<{ Params: { id: string } }>('/accounts/:id/', async ({ params, memberId }, reply) => {
    const account = ledger.find(memberId, params.id);
    return account ? { account: describeAccount(account, memberId) } : refuseUnknown(reply);
  });

  api.put<{ Params: { id: string }; Body: Changes }>(
    '/accounts/:id',
    { schema: { body: CHANGE_SCHEMA } },
    async ({ params, body, memberId = '' }, reply) => {
      const account = ledger.find(memberId, params.id);
      if (!account) {
        return refuseUnknown(reply);
      }
      const { name, nickname = name, ...flags } = body;
      if (flags.favorited && account.record.source !== 'institution') {
        return reply.code(400).send(refusal('not_allowed', 'Only our own accounts can be favorites.'));
      }
      account.holders.set(memberId, { ...account.holders.get(memberId), ...flags, ...(nickname && { nickname }) });
      return { account: describeAccount(account, memberId) };
    },
  );

  api.post<{ Body: ExternalAccountForm }>(
    '/accounts',
    { schema: { body: FORM_SCHEMA }, preHandler: requireSudoToLink },
    async ({ body, memberId = '' }, reply) => {
      const { account_number: number, routing_number: routing, product_type: product, description } = body;
      const isLinked = ledger
        .findAll(memberId)
        .some(({ record }) => record.routing === routing && record.number === number.slice(-4));
      if (isLinked) {
        return reply.code(400).send(refusal('already_linked', 'This account has been linked already.'));
      }
      const name = description ?? `External ${product}`;
      const microDeposits = [randomInt(1, 50), randomInt(50, 100)];
      const account = link(ledger, memberId, { id: randomUUID(), name, number, routing, product }, microDeposits);
      return { account: describeAccount(account, memberId) };
    },
  );

  api.post('/accounts/verify', { preHandler: requireSudoToLink }, async ({ memberId = '' }) => {
    const found = FOUND_BY_PARTNER.map((external) => {
      const id = `${memberId}-${external.number}`;
      return ledger.find(memberId, id) ?? link(ledger, memberId, { ...external, id });
    });
    return { accounts: tell(found, memberId) };
  });

  api.post<{ Params: { id: string }; Body: { amounts: Cents[] } }>(
    '/accounts/:id/verify',
    { schema: { body: AMOUNTS_SCHEMA } },
    async ({ params, body, memberId }, reply) => {
      const account = ledger.find(memberId, params.id);
      if (!account) {
        return refuseUnknown(reply);
      }
      if (!account.attemptsLeft) {
        return reply.code(400).send(refusal('no_attempts_left', 'Please call us to verify this account.'));
      }
      account.attemptsLeft -= 1;
      return confirm(account, body.amounts)
        ? { account: describeAccount(account, memberId) }
        : reply.code(400).send(refusal('wrong_amounts', 'These are not the amounts that we sent.'));
    },
  );

  // The partner's page knows the account by its address, and the member by their cookie.
  api.get<{ Params: { id: string } }>('/signed_urls/check_order/urls/:id', async ({ params, memberId }, reply) => {
    const account = ledger.find(memberId, params.id);
    return account?.record.features?.includes('check_order')
      ? {
          url: `https://checks.example/order/${randomUUID()}`,
          headers: { 'Set-Cookie': `member=${randomUUID()}; Secure; HttpOnly` },
        }
      : refuseUnknown(reply);
  });

  api.get<{ Params: { id: string } }>('/accounts/:id/holds', async ({ params, memberId }, reply) => {
    const account = ledger.find(memberId, params.id);
    return account ? { holds: account.holds } : refuseUnknown(reply);
  });
};
