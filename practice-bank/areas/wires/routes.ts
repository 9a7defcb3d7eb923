/*
 * Lists and sends wires, and keeps the recipients that a member has saved. The schemas describe
 * what a request may contain, and the handlers add the checks that need the bank's data. Sending
 * is left to sendWire, which the wire templates use as well.
 */
import { randomUUID } from 'node:crypto';
import type { Area } from '../../server/area.ts';
import { formatTime } from '../../server/clock.ts';
import { createFieldError } from '../../server/refusals.ts';
import { ADDRESS, BY_ID, CENTS, FILLED, fields, ID, ROUTING_NUMBER, type Schema, TEXT } from '../../server/schemas.ts';
import { findInstitutionName } from '../institution/records.ts';
import { requireSudo } from '../sudo/routes.ts';
import { createWireRecipients, createWires } from './records.ts';
import { sendWire } from './sendWire.ts';

/** The wire format limits the length of each line. */
const LINE: Schema<string> = { type: 'string', maxLength: 35 };
/**
 * LINE accepts an empty text; this one does not.
 */
const FILLED_LINE: Schema<string> = { ...LINE, minLength: 1 };

/**
 * A wire spells out its beneficiary and does not refer to a saved recipient. The second address
 * line and the memos may be empty.
 */
const NEW_WIRE = fields({
  from_account: ID,
  amount: CENTS,
  beneficiary_name: FILLED_LINE,
  beneficiary_address_1: FILLED_LINE,
  beneficiary_address_2: LINE,
  beneficiary_address_3: FILLED_LINE,
  to_account_routing_number: ROUTING_NUMBER,
  to_account_number: FILLED,
  memo_1: LINE,
  memo_2: LINE,
  memo_3: LINE,
  memo_4: LINE,
  wire_reason: TEXT,
});

const NEW_RECIPIENT = fields({
  name: FILLED_LINE,
  address: ADDRESS,
  routing_number: ROUTING_NUMBER,
  account_number: FILLED,
});

export const wires: Area = (api, bank) => {
  const sent = bank.records(createWires);
  const recipients = bank.records(createWireRecipients);

  const ofAccount = fields({ account_uuid: ID });
  api.get('/wires', { schema: { querystring: ofAccount } }, async ({ query, memberId }) => {
    // The account is looked up with the member's id first. The filter then narrows the member's
    // wires to this one account.
    const { record } = bank.accounts.getOwn(memberId, query.account_uuid);
    return { wires: sent.list(memberId).filter(({ from_account }) => from_account === record.id) };
  });

  // requireSudo runs before the handler, so nothing is booked unless it lets the request through.
  api.post(
    '/wires',
    { config: { right: 'send wires' }, preHandler: requireSudo(bank), schema: { body: NEW_WIRE } },
    async ({ body, memberId }) => sendWire(bank, memberId, body),
  );

  api.get('/wire_recipients/', async ({ memberId }) => ({ results: recipients.list(memberId) }));

  api.post(
    '/wire_recipients/',
    { config: { right: 'manage wire recipients' }, schema: { body: NEW_RECIPIENT } },
    async ({ body, memberId }) => {
      // The bank's name comes from the routing number, not from the request. An unknown number is
      // reported at its field, and nothing is stored.
      const destination_institution_name = findInstitutionName(body.routing_number);
      if (!destination_institution_name) {
        throw createFieldError('routing_number', 'No bank has this routing number.');
      }
      // The recipient is filed under the organisation if the member has one, otherwise under the
      // member.
      const owner = bank.members.get(memberId)?.user.org_uuid ?? memberId;
      const created_at = formatTime(bank.clock.now());
      return recipients.add(owner, { ...body, id: randomUUID(), created_at, destination_institution_name });
    },
  );

  api.delete(
    '/wire_recipients/:id/',
    { config: { right: 'manage wire recipients' }, schema: { params: BY_ID } },
    async ({ params, memberId }, reply) => {
      recipients.remove(memberId, params.id);
      return reply.code(204).send();
    },
  );
};
