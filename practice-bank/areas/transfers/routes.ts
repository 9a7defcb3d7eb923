import type { FastifyReply, FastifyRequest } from 'fastify';
import { type Area, refusal } from '../../server/area.ts';
import { requireSudo } from '../sudo/routes.ts';
import { describeReceiver, INSTANT_FEES } from './instant.ts';
import type { ScheduledRequest, TransferRequest } from './records.ts';
import { type Refusal, refuse } from './refusals.ts';

const ID = { type: 'string', minLength: 1 };

const TRANSFER_FIELDS = {
  amount: { type: 'integer', minimum: 1 },
  from_account_id: ID,
  to_account_id: ID,
  agreement: { const: true },
  instant: { type: 'boolean' },
  memo: { type: 'string', maxLength: 128 },
  transfer_uuid: ID,
  ignore_warnings: { type: 'array', items: { type: 'object', required: ['code'] } },
};

const TRANSFER_SCHEMA = {
  type: 'object',
  required: ['amount', 'from_account_id', 'to_account_id', 'agreement'],
  additionalProperties: false,
  properties: TRANSFER_FIELDS,
};

const SCHEDULED_SCHEMA = {
  ...TRANSFER_SCHEMA,
  required: [...TRANSFER_SCHEMA.required, 'recurring_rule'],
  properties: { ...TRANSFER_FIELDS, recurring_rule: { type: 'string', pattern: '^DTSTART:\\d{8}\\nRRULE:.+$' } },
};

const CHANGE_SCHEMA = { ...SCHEDULED_SCHEMA, required: [...SCHEDULED_SCHEMA.required, 'transfer_uuid'] };

const DELETE_SCHEMA = { type: 'object', required: ['id'], additionalProperties: false, properties: { id: ID } };

/** The refusal as the reply, or what the answer makes of the outcome. */
function tell<Outcome extends object>(
  reply: FastifyReply,
  outcome: Outcome | Refusal,
  write: (outcome: Outcome) => object,
) {
  return 'errors' in outcome ? reply.code(400).send(outcome) : write(outcome);
}

export const transfers: Area = (api, bank) => {
  const { transfers: book, accounts, members } = bank;
  const confirmIdentity = requireSudo(bank);

  // Midnight may have passed since the last request.
  api.addHook('onRequest', async () => book.carryOutDue());

  /** Who may only look moves no money, and money leaves or reaches another bank only for a member who is known. */
  const checkRights = async (request: FastifyRequest, reply: FastifyReply) => {
    const { from_account_id, to_account_id } = request.body as TransferRequest;
    const grants = members.get(request.memberId ?? '')?.user.business_permissions;
    if (grants?.every(({ operation }) => operation === 'read')) {
      return reply.code(403).send(refuse('permission_denied', 'Your role does not allow transfers.'));
    }
    const isOutside = [from_account_id, to_account_id].some(
      (id) => accounts.find(request.memberId, id)?.record.source === 'external',
    );
    return isOutside ? confirmIdentity(request, reply) : undefined;
  };

  // The older part of the application writes its addresses without the last slash.
  for (const end of ['', '/']) {
    api.post<{ Body: TransferRequest }>(
      `/transfers${end}`,
      { schema: { body: TRANSFER_SCHEMA }, preHandler: checkRights },
      async ({ body, memberId = '' }, reply) =>
        tell(reply, book.make(memberId, body), ({ id, payment_identification }) => ({
          transfer: { id, payment_identification, state: 'processed' },
        })),
    );
    api.post<{ Body: ScheduledRequest }>(
      `/transfers/scheduled${end}`,
      { schema: { body: SCHEDULED_SCHEMA }, preHandler: checkRights },
      async ({ body, memberId = '' }, reply) =>
        tell(reply, book.schedule(memberId, body), (scheduled_transfers) => ({ scheduled_transfers })),
    );
  }

  api.get('/transfers/scheduled', async ({ memberId = '' }) => {
    const scheduled_transfers = book.findScheduled(memberId);
    return { scheduled_transfers, meta: { total: scheduled_transfers.length } };
  });

  api.put<{ Body: ScheduledRequest }>(
    '/transfers/scheduled',
    { schema: { body: CHANGE_SCHEMA }, preHandler: checkRights },
    async ({ body, memberId = '' }, reply) =>
      tell(reply, book.schedule(memberId, body), (scheduled_transfers) => ({ scheduled_transfers })),
  );

  api.delete<{ Body: { id: string } }>(
    '/transfers/scheduled',
    { schema: { body: DELETE_SCHEMA } },
    async ({ body, memberId = '' }, reply) =>
      book.cancel(memberId, body.id)
        ? {}
        : reply.code(404).send(refusal('transfer_not_found', 'There is no such transfer.')),
  );

  api.get<{ Params: { routing: string } }>('/transfers/instant/eligibility/:routing/', async ({ params }) =>
    describeReceiver(params.routing),
  );

  api.get('/transfers/instant/fees/', async () => INSTANT_FEES);

  api.get<{ Params: { id: string } }>('/transfers/instant/:id/', async ({ params, memberId = '' }, reply) => {
    const payment = book.follow(memberId, params.id);
    return payment ?? reply.code(404).send(refusal('payment_not_found', 'There is no such payment.'));
  });
};
