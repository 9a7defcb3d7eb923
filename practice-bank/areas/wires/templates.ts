/*
 * Keeps wire templates and sends wires from them. A template fixes the recipient and the account,
 * and may fix the amount, memo and reason; the request supplies what is left open. check guards
 * creating and changing a template, while the sending route compares versions, looks up the
 * recipient and hands a complete wire to sendWire. Each change sets a new version_id, by which the
 * sending route notices an outdated request.
 */
import { randomUUID } from 'node:crypto';
import type { entities } from '@/library';
import type { Bank } from '../../bank.ts';
import type { Area } from '../../server/area.ts';
import { formatTime } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { createFieldError, createPaymentError } from '../../server/refusals.ts';
import { BY_ID, CENTS, FILLED, fields, ID, type Schema, type ValueOf } from '../../server/schemas.ts';
import { ORGANISATION } from '../members/records.ts';
import { requireSudo } from '../sudo/routes.ts';
import { createWireRecipients, WIRE_TEMPLATE } from './records.ts';
import { sendWire } from './sendWire.ts';

interface WireTemplate extends entities.fedwireTemplates.FedwireTemplateRecord {
  name: string;
  recipient: string;
  source_account: string;
}

function createTemplates(bank: Bank) {
  // Unlike WIRE_TEMPLATE, this one fixes the amount and memo, so a request that repeats either is
  // refused.
  const freight: WireTemplate = {
    ...WIRE_TEMPLATE,
    id: 'wire-template-freight',
    name: 'Freight, flat rate',
    version_id: 'wire-template-freight-1',
    amount: 98000,
    memo: 'Freight to St. Johnsbury',
    wire_reason: 'Goods',
    last_used: formatTime(bank.clock.now()),
  };
  return createRecords<WireTemplate>(bank, 'template', { [ORGANISATION.org_uuid]: [WIRE_TEMPLATE, freight] });
}

const nullable = <Value>(schema: Schema<Value>): Schema<Value | null> => ({ anyOf: [schema, { type: 'null' }] });

/**
 * 140 characters fill the four memo lines of 35 that splitMemo cuts.
 */
const MEMO: Schema<string> = { type: 'string', minLength: 1, maxLength: 140 };

/**
 * null in the last three fields leaves that detail to the sender.
 */
const TEMPLATE = fields({
  name: FILLED,
  recipient: ID,
  source_account: ID,
  wire_reason: nullable(FILLED),
  amount: nullable(CENTS),
  memo: nullable(MEMO),
});

/**
 * The second group is optional here because the template decides which of these must be present.
 * The handler checks that.
 */
const WIRE = fields({ fedwire_template: ID, version_id: ID }, { wire_reason: FILLED, amount: CENTS, memo: MEMO });

/** Splits a memo into the four memo lines of a wire. */
function splitMemo(memo: string) {
  // A memo of 80 characters gives lines of 35, 35 and 10, and memo_4 is undefined. For an empty
  // memo match returns null, hence the empty array.
  const [memo_1, memo_2, memo_3, memo_4] = memo.match(/.{1,35}/g) ?? [];
  return { memo_1, memo_2, memo_3, memo_4 };
}

export const wireTemplates: Area = (api, bank) => {
  const templates = bank.records(createTemplates);
  const recipients = bank.records(createWireRecipients);

  function check(memberId: string, { recipient, source_account, wire_reason }: ValueOf<typeof TEMPLATE>): void {
    if (!recipients.list(memberId).some(({ id }) => id === recipient)) {
      throw createFieldError('recipient', 'This recipient is no longer there.');
    }
    // An account that is not found fails here too, since undefined differs from 'institution'.
    if (bank.accounts.find(memberId, source_account)?.record.source !== 'institution') {
      throw createFieldError('source_account', 'Wires cannot be sent from this account.');
    }
    // A template without a reason passes. If the institution lists no reasons, any given one is
    // refused.
    if (wire_reason && !bank.institution.privateRecord.wire_reason_types?.includes(wire_reason)) {
      throw createFieldError('wire_reason', 'There is no such reason.');
    }
  }

  api.get('/fedwire_templates/', async ({ memberId }) => ({ results: templates.list(memberId) }));

  const managed = { config: { right: 'manage wire templates' } } as const;
  api.post('/fedwire_templates/', { ...managed, schema: { body: TEMPLATE } }, async ({ body, memberId }) => {
    check(memberId, body);
    const owner = bank.members.get(memberId)?.user.org_uuid ?? memberId;
    return templates.add(owner, { ...body, id: randomUUID(), version_id: randomUUID() });
  });

  api.put(
    '/fedwire_templates/:id/',
    { ...managed, schema: { params: BY_ID, body: TEMPLATE } },
    async ({ params, body, memberId }) => {
      const template = templates.get(memberId, params.id);
      check(memberId, body);
      // The body brings all six fields, so null clears a value that was fixed before, while id and
      // last_used stay as they are.
      return Object.assign(template, body, { version_id: randomUUID() });
    },
  );

  api.delete(
    '/fedwire_templates/:id/',
    { ...managed, schema: { params: BY_ID } },
    async ({ params, memberId }, reply) => {
      templates.remove(memberId, params.id);
      return reply.code(204).send();
    },
  );

  api.post(
    '/wires/fedwire_templates/',
    { config: { right: 'send wires' }, preHandler: requireSudo(bank), schema: { body: WIRE } },
    async ({ body: { fedwire_template, version_id, ...details }, memberId }) => {
      const template = templates.get(memberId, fedwire_template);
      // Keeps a sender from paying on terms they have not seen, such as an amount changed since
      // they loaded the template.
      if (template.version_id !== version_id) {
        throw createPaymentError('template_changed', 'This template has just been changed. Please look at it again.');
      }
      const { amount, memo, wire_reason } = template;
      // Without a list of reasons there is nothing to choose from, so wire_reason is left out of
      // the check below; spreading false adds nothing.
      const hasReasons = Boolean(bank.institution.privateRecord.wire_reason_types?.length);
      for (const [name, fixed] of Object.entries({ amount, memo, ...(hasReasons && { wire_reason }) })) {
        // `in` binds tighter than `===`. Equal sides mean that a detail is given twice or not at
        // all: a fixed 98000 plus an amount in the request is true === true, and no amount on
        // either side is false === false. Both are refused.
        if (Boolean(fixed) === name in details) {
          throw createPaymentError(`invalid_${name}`, `The ${name} is said once, by the template or by you.`);
        }
      }
      const recipient = recipients.get(memberId, template.recipient);
      // The street fields become beneficiary lines and the others keep their names. Without an
      // address they are all undefined.
      const { street_address, street_address_2, ...address } = recipient.address ?? {};
      // After the loop above, the amount and the memo each come from exactly one side, the
      // template or the request.
      const wire = sendWire(bank, memberId, {
        from_account: template.source_account,
        amount: amount ?? details.amount ?? 0,
        beneficiary_name: recipient.name ?? '',
        beneficiary_address_1: street_address,
        beneficiary_address_2: street_address_2,
        city: address.city,
        region_code: address.region_code,
        postal_code: address.postal_code,
        country_code: address.country_code,
        to_account_number: recipient.account_number,
        to_account_routing_number: recipient.routing_number ?? '',
        ...splitMemo(memo ?? details.memo ?? ''),
        wire_reason: wire_reason ?? details.wire_reason,
        template_name: template.name,
      });
      // Set after sendWire, so a wire that is refused does not count as a use.
      template.last_used = formatTime(bank.clock.now());
      return wire;
    },
  );
};
