/*
 * Exposes transfers, scheduled transfers and instant payments over HTTP, while `book` keeps the
 * records and applies the rules for moving money. A request first triggers the transfers that are
 * due, then its body is validated, and only then does `guardOutside` look at the accounts in it.
 * Handlers therefore see up-to-date schedules and validated input.
 */
import type { FastifyRequest } from 'fastify';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import type { Area } from '../../server/area.ts';
import {
  BY_ID,
  CENTS,
  FLAG,
  fields,
  ID,
  IGNORE_WARNINGS,
  ROUTING_NUMBER,
  type Schema,
  YES,
} from '../../server/schemas.ts';
import { requireSudo } from '../sudo/routes.ts';
import { getReceivingBank, INSTANT_FEES } from './instant.ts';
import type { TransferRequest } from './records.ts';

const MEMO: Schema<string> = { type: 'string', maxLength: 128 };
/**
 * Checks only the outer form. A rule that passes but yields no date, such as one with an
 * unsupported frequency, is refused later by `schedule`.
 */
const RULE: Schema<string> = { type: 'string', pattern: '^DTSTART:\\d{8}\\nRRULE:.+$' };
/**
 * A scheduled transfer may state `instant`, but only as false.
 */
const LATER: Schema<false> = { const: false };

const TRANSFER = { amount: CENTS, from_account_id: ID, to_account_id: ID, agreement: YES };
const DETAILS = { memo: MEMO, transfer_uuid: ID, ignore_warnings: IGNORE_WARNINGS };
const SCHEDULED = { ...TRANSFER, recurring_rule: RULE };
const SCHEDULED_DETAILS = { ...DETAILS, instant: LATER };

/** Converts a scheduled transfer to the API format, in which the id is a number and the amount a string. */
function toScheduledTransferRecord({ id, amount, ...plan }: ScheduledTransfer) {
  // The conversion to a number works because ids are counted up from "7001", and a `transfer_uuid`
  // is accepted only if it names an existing transfer.
  return { ...plan, id: Number(id), amount: String(amount) };
}

export const transfers: Area = (api, bank) => {
  const { transfers: book, accounts } = bank;
  const confirmIdentity = requireSudo(bank);

  // The bank has no timer, so each request first makes the transfers that are due.
  api.addHook('onRequest', async () => book.carryOutDue());

  /** True if the request, or the scheduled transfer whose id it contains, involves an external account. */
  function isOutside({ body, memberId }: FastifyRequest): boolean {
    // Requests without a body count as not involving another bank.
    const { id, ...asked } = (body ?? {}) as Partial<TransferRequest & ScheduledTransfer>;
    // A cancellation contains only an id, so its accounts come from the scheduled transfer. If
    // there is none, the result is false and `cancel` answers with a 404.
    const plan = book.findScheduled(memberId).find((each) => each.id === id);
    const { from_account_id, to_account_id } = plan ?? asked;
    return [from_account_id, to_account_id].some((each) => each && accounts.get(each)?.record.source === 'external');
  }

  /** Transfers from or to another bank require re-authentication. */
  const guardOutside = async (request: FastifyRequest) => (isOutside(request) ? confirmIdentity(request) : undefined);
  // This is a function because the same URL needs a different right depending on the accounts in
  // the request.
  const right = (request: FastifyRequest) => (isOutside(request) ? 'send money to other banks' : 'send money');
  const guarded = { config: { right }, preHandler: guardOutside } as const;

  // Older parts of the application call these URLs without the trailing slash.
  for (const end of ['', '/']) {
    api.post(
      `/transfers${end}`,
      { ...guarded, schema: { body: fields(TRANSFER, { ...DETAILS, instant: FLAG }) } },
      async ({ body, memberId }) => {
        const { id, payment_identification } = book.make(memberId, body);
        // `payment_identification` is undefined unless the transfer is instant, and is then left
        // out of the JSON. The progress of an instant payment is read from
        // `/transfers/instant/:id/`.
        return { transfer: { id, payment_identification, state: 'processed' } };
      },
    );
    api.post(
      `/transfers/scheduled${end}`,
      { ...guarded, schema: { body: fields(SCHEDULED, SCHEDULED_DETAILS) } },
      async ({ body, memberId }) => ({ scheduled_transfers: toScheduledTransferRecord(book.schedule(memberId, body)) }),
    );
  }

  api.get('/transfers/scheduled', async ({ memberId }) => {
    // Expired transfers stay in the list and in the total until they are cancelled.
    const scheduled_transfers = book.findScheduled(memberId).map(toScheduledTransferRecord);
    return { scheduled_transfers, meta: { total: scheduled_transfers.length } };
  });

  // Here `transfer_uuid` is required, so this can only replace a transfer. The POST route also
  // replaces one if the id is given, and otherwise adds a new one.
  api.put(
    '/transfers/scheduled',
    { ...guarded, schema: { body: fields({ ...SCHEDULED, transfer_uuid: ID }, SCHEDULED_DETAILS) } },
    async ({ body, memberId }) => ({ scheduled_transfers: toScheduledTransferRecord(book.schedule(memberId, body)) }),
  );

  api.delete('/transfers/scheduled', { config: { right }, schema: { body: BY_ID } }, async ({ body, memberId }) => {
    book.cancel(memberId, body.id);
    return {};
  });

  const byRouting = { schema: { params: fields({ routing: ROUTING_NUMBER }) } };
  api.get('/transfers/instant/eligibility/:routing/', byRouting, async ({ params }) =>
    getReceivingBank(params.routing),
  );

  // The router prefers fixed paths to parameters, so "fees" isn't taken for a payment id by the
  // route below.
  api.get('/transfers/instant/fees/', async () => INSTANT_FEES);

  // Reading has an effect: the first call moves the payment to its final state and, if that is
  // `rejected`, refunds it.
  api.get('/transfers/instant/:id/', { schema: { params: BY_ID } }, async ({ params, memberId }) =>
    book.follow(memberId, params.id),
  );
};
