/*
 * Lets members keep a list of friends at the bank and send them money. One POST route takes two
 * kinds of body: with `friend` it is a payment, without it a request to add somebody. Adding
 * resolves a name and account number to an account id, which the friend record stores and a later
 * payment uses as its target. A payment moves the money first and then joins the bank's list of
 * made transfers.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { Area } from '../../server/area.ts';
import { formatTime } from '../../server/clock.ts';
import { createFieldError, createPaymentError } from '../../server/refusals.ts';
import { checkMayPay } from '../../server/rights.ts';
import { BY_ID, CENTS, FILLED, fields, ID, IGNORE_WARNINGS, type Schema, type ValueOf } from '../../server/schemas.ts';
import { checkFunds } from '../accounts/ledger.ts';
import { createMemberFriends } from './records.ts';

const MEMO: Schema<string> = { type: 'string', maxLength: 128 };
/**
 * Adding a friend moves no money, so its body must carry an amount of exactly 0.
 */
const NOTHING: Schema<0> = { const: 0 };

const PAYMENT = fields(
  { amount: CENTS, from_account: ID, friend: ID, memo: MEMO },
  { ignore_warnings: IGNORE_WARNINGS },
);
const NEW_FRIEND = fields(
  { amount: NOTHING, to_account_number: FILLED, beneficiary_name: FILLED, relationship: FILLED },
  { from_account: ID },
);
/**
 * A body has to fit at least one of the two forms; the handler then tells them apart by the
 * `friend` field.
 */
const EITHER: Schema<ValueOf<typeof PAYMENT> | ValueOf<typeof NEW_FRIEND>> = { anyOf: [PAYMENT, NEW_FRIEND] };

export const memberFriends: Area = (api, bank) => {
  const friends = bank.records(createMemberFriends);
  const { accounts, members, transfers } = bank;

  /** Adds another member as a friend. Both the account number and the last name must match. */
  function add(memberId: string, { to_account_number, beneficiary_name, relationship }: ValueOf<typeof NEW_FRIEND>) {
    // Name and number must belong together: an account number matches only if one of the account's
    // holders has the given last name. Case is ignored in names, so `marsh` finds `Marsh`. Members
    // cannot find themselves, and those without a last name never match.
    const found = [...members.values()]
      .filter(({ user }) => user.id !== memberId && user.last_name?.toLowerCase() === beneficiary_name.toLowerCase())
      .flatMap(({ user }) => accounts.findAll(user.id).map(({ record }) => ({ user, record })))
      .find(({ record }) => record.number === to_account_number);
    if (!found) {
      throw createFieldError('to_account_number', 'No member has this name and account number.');
    }
    return friends.add(memberId, {
      id: randomUUID(),
      description: `${found.user.first_name} ${found.user.last_name}`,
      to_account: found.record.id,
      to_account_number,
      beneficiary_name,
      relationship,
    });
  }

  function pay(memberId: string, { amount, from_account, friend, memo }: ValueOf<typeof PAYMENT>): void {
    const { to_account = '', description } = friends.get(memberId, friend);
    const from = accounts.getOwn(memberId, from_account);
    const to = accounts.get(to_account);
    // The friend record stores only an id, so the account behind it may be missing. The money has
    // to come from an account at this bank, not from an external one.
    if (!to || from.record.source !== 'institution') {
      throw createPaymentError('invalid_accounts', 'Money cannot be moved between these accounts.');
    }
    // Neither check returns anything that is used here, so they can stop a payment only by
    // throwing. They have to run before `move`.
    checkMayPay(members.get(memberId), from);
    checkFunds(from, amount, memberId);
    const descriptions: [string, string] = [`Payment to ${description}`, 'Payment from a member'];
    accounts.move({ from, to, amount, descriptions, note: memo || undefined });
    const at = formatTime(bank.clock.now());
    transfers.made.push({
      id: randomUUID(),
      amount,
      from_account_id: from_account,
      to_account_id: to_account,
      memo,
      at,
    });
  }

  api.get('/m2m', async ({ memberId }) => ({ member_friends: friends.list(memberId) }));

  // This URL receives payments and new friends. Only payments contain `friend`, and only they need a permission.
  const right = ({ body }: FastifyRequest) => ('friend' in Object(body) ? 'send money' : undefined);
  api.post('/m2m', { config: { right }, schema: { body: EITHER } }, async ({ body, memberId }) => {
    if (!('friend' in body)) {
      return { member_friends: [add(memberId, body)] };
    }
    pay(memberId, body);
    return {};
  });

  api.delete('/m2m/:id', { schema: { params: BY_ID } }, async ({ params, memberId }) => {
    friends.remove(memberId, params.id);
    return {};
  });
};
