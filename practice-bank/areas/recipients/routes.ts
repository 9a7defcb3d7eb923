/*
 * Manages the recipients of payments and their bank details. A recipient starts with a name, a
 * nickname and a type; ACH and wire details are added by separate requests that name the recipient
 * in the body. The bank's name is looked up from the routing number instead of being taken from
 * the client. The handlers change the stored record in place, so lookups that can fail come before
 * the change. The payment records are read as well, to keep a recipient with pending payments from
 * being deleted.
 */
import { randomUUID } from 'node:crypto';
import type { Area } from '../../server/area.ts';
import { createFieldError, createHttpError } from '../../server/refusals.ts';
import { ADDRESS, BY_ID, fields, ID, oneOf, ROUTING_NUMBER, type Schema } from '../../server/schemas.ts';
import { createAchPayments } from '../achPayments/records.ts';
import { findInstitutionName } from '../institution/records.ts';
import { createRecipients } from './records.ts';

const RIGHT = { right: 'manage recipients' } as const;

/**
 * The minimum defaults to 1, which makes a value non-empty. The nickname passes 0 because it may
 * be blank.
 */
const upTo = (maxLength: number, minLength = 1): Schema<string> => ({ type: 'string', minLength, maxLength });

const PROFILE = fields({ name: upTo(35), nickname: upTo(20, 0), type: oneOf('person', 'business') });
const ACCOUNT = { account_number: upTo(34), routing_number: ROUTING_NUMBER, recipient: ID };
const ACH_DETAILS = fields({
  ...ACCOUNT,
  account_type: oneOf('checking', 'savings'),
  account_purpose: oneOf('personal', 'business'),
});
const FEDWIRE_DETAILS = fields({ ...ACCOUNT, address: ADDRESS });

/**
 * Returns an object so that callers can spread the name into the details. An unknown routing
 * number is reported as an error of that field.
 */
function findBank(routingNumber: string): { institution_name: string } {
  const institution_name = findInstitutionName(routingNumber);
  if (!institution_name) {
    throw createFieldError('routing_number', 'No bank has this routing number.');
  }
  return { institution_name };
}

export const recipients: Area = (api, bank) => {
  const book = bank.records(createRecipients);
  const { single, scheduled } = bank.records(createAchPayments);

  // A single payment counts only while it awaits approval. A scheduled one counts unless it was
  // rejected or has expired, so an approved schedule still blocks the deletion.
  const isAwaitingPayment = (memberId: string, id: string) =>
    single.list(memberId).some(({ recipient, state }) => recipient === id && state === 'awaiting_approval') ||
    scheduled
      .list(memberId)
      .some(
        ({ recipient, dual_approval_state, state }) =>
          recipient === id && dual_approval_state !== 'schedule_rejected' && state !== 'expired',
      );

  api.get('/recipients/', async ({ memberId }) => ({ results: book.list(memberId) }));

  api.post('/recipients/', { config: RIGHT, schema: { body: PROFILE } }, async ({ body, memberId }) => {
    // Members of an organisation share its list, so the recipient is filed under the
    // organisation's id. Without an organisation, the member's own id is the key.
    const owner = bank.members.get(memberId)?.user.org_uuid ?? memberId;
    return book.add(owner, { ...body, id: randomUUID(), ach_destination: null, fedwire_destination: null });
  });

  // Overwrites name, nickname and type only; the id and the bank details stay as they are.
  api.put(
    '/recipients/:id/',
    { config: RIGHT, schema: { params: BY_ID, body: PROFILE } },
    async ({ params, body, memberId }) => Object.assign(book.get(memberId, params.id), body),
  );

  api.delete('/recipients/:id/', { config: RIGHT, schema: { params: BY_ID } }, async ({ params, memberId }, reply) => {
    if (isAwaitingPayment(memberId, params.id)) {
      throw createHttpError(409, 'payments_pending', 'Payments to this recipient are pending.');
    }
    book.remove(memberId, params.id);
    return reply.code(204).send();
  });

  api.post(
    '/ach_details/',
    { config: RIGHT, schema: { body: ACH_DETAILS } },
    async ({ body: { recipient, ...details }, memberId }) => {
      // Runs before the recipient is touched, so an unknown routing number leaves the old details
      // in place. A second request replaces the first one's details.
      const ach_destination = { ...details, ...findBank(details.routing_number) };
      Object.assign(book.get(memberId, recipient), { ach_destination });
      return ach_destination;
    },
  );

  api.post(
    '/fedwire_destinations/',
    { config: RIGHT, schema: { body: FEDWIRE_DETAILS } },
    async ({ body: { recipient, ...details }, memberId }) => {
      const found = book.get(memberId, recipient);
      // Unlike ACH details, wire details can't be replaced by posting again. They have an id of
      // their own and are changed with PUT.
      if (found.fedwire_destination) {
        throw createHttpError(409, 'already_there', 'This recipient has wire details already.');
      }
      found.fedwire_destination = { ...details, ...findBank(details.routing_number), id: randomUUID() };
      return found.fedwire_destination;
    },
  );

  api.put(
    '/fedwire_destinations/:id/',
    { config: RIGHT, schema: { params: BY_ID, body: FEDWIRE_DETAILS } },
    async ({ params, body: { recipient, ...details }, memberId }) => {
      const { fedwire_destination } = book.get(memberId, recipient);
      // Also covers a recipient without wire details, as undefined never equals the id in the
      // path.
      if (fedwire_destination?.id !== params.id) {
        throw createHttpError(404, 'wire_details_not_found', 'There are no such wire details.');
      }
      // The bank is looked up before anything is assigned, so a failure changes nothing. The id of
      // the wire details is kept.
      return Object.assign(fedwire_destination, details, findBank(details.routing_number));
    },
  );
};
