/*
 * Serves ACH companies, one-time payments and scheduled payments. Both kinds of payment take a
 * similar path: check the parties, the right and the limit, register an id with a possible
 * approval request, then store the record under the paying account. A one-time payment that needs
 * no approval is paid at once, while a waiting one is paid when the approvals area handles the
 * request. Scheduled payments count against the limit of their date and stop counting when they
 * are deleted or rejected.
 */
import { randomUUID } from 'node:crypto';
import type { Area } from '../../server/area.ts';
import { formatDay, formatStartOfDay, formatTime } from '../../server/clock.ts';
import { authorizePayment, pay } from '../../server/pay.ts';
import { createHttpError, createPaymentError } from '../../server/refusals.ts';
import { checkMayPay } from '../../server/rights.ts';
import { BY_ID, CENTS, fields, ID, oneOf, type Schema, type ValueOf } from '../../server/schemas.ts';
import { type Approval, createApprovals } from '../approvals/records.ts';
import { createRecipients } from '../recipients/records.ts';
import { requireSudo } from '../sudo/routes.ts';
import { findNextDay } from '../transfers/schedule.ts';
import { ACH_PAYMENT_LIMIT, createAchCompanies, createAchPayments } from './records.ts';

const upTo = (maxLength: number): Schema<string> => ({ type: 'string', maxLength });

/**
 * Both kinds of payment share these fields. `amount` is in cents, so 300000 means $3,000.
 */
const PAYMENT = {
  amount: CENTS,
  institution_account: ID,
  ach_company: ID,
  std_ent_cls_code: oneOf('CCD', 'CTX', 'PPD'),
  entry_desc: upTo(10),
  recipient: ID,
  description: upTo(140),
  memo: upTo(128),
};
const ONE_TIME = fields(PAYMENT);
/**
 * Needs two parts joined by one line feed: `DTSTART:` with exactly eight digits, then `RRULE:`
 * with at least one character. The pattern covers only this shape, and `findNextDay` later decides
 * whether a day is left.
 */
const RULE: Schema<string> = { type: 'string', pattern: '^DTSTART:\\d{8}\\nRRULE:.+$' };
const PLANNED = fields({ ...PAYMENT, transaction_type: oneOf('credit'), recurring_rule: RULE });

export const achPayments: Area = (api, bank) => {
  const { scheduled, single, carryOutDue, startCounting, stopCounting } = bank.records(createAchPayments);
  const companies = bank.records(createAchCompanies);
  const recipients = bank.records(createRecipients);
  const approvals = bank.records(createApprovals);
  const guarded = { config: { right: 'send ACH payments' }, preHandler: requireSudo(bank) } as const;

  // The bank has no timer, so each request first makes the payments that are due.
  api.addHook('onRequest', async () => carryOutDue());

  // Runs before anything is stored or paid, so a refusal here leaves nothing to undo. The
  // company's record isn't used, so its lookup serves only as a check.
  function checkParties(memberId: string, { ach_company, recipient }: ValueOf<typeof ONE_TIME>): void {
    companies.get(memberId, ach_company);
    if (!recipients.get(memberId, recipient).ach_destination) {
      throw createPaymentError('invalid_recipient', 'This recipient has no account for ACH payments.');
    }
  }

  /** Returns the id and time of a new payment. Also creates an approval request if the business requires one. */
  function register(memberId: string, kind: Approval['kind']) {
    const user = bank.members.get(memberId)?.user;
    const created = { id: randomUUID(), created_at: formatTime(bank.clock.now()) };
    const isWaiting = Boolean(user?.ach_dual_approval_required);
    if (isWaiting) {
      // Filed under the organization so that colleagues can find the request; a member without one
      // gets it under their own id. `payment` refers to the id made above, which is why the id
      // must exist before the payment is stored.
      approvals.add(user?.org_uuid ?? memberId, {
        id: randomUUID(),
        kind,
        payment: created.id,
        requester: memberId,
      });
    }
    return { created, isWaiting };
  }

  api.get('/ach_companies/', async ({ memberId }) => ({ results: companies.list(memberId) }));

  api.post('/ach_payments/', { ...guarded, schema: { body: ONE_TIME } }, async ({ body, memberId }) => {
    const { institution_account: from, amount } = body;
    checkParties(memberId, body);
    // Comes before `register`, so a payment refused here leaves no approval request behind.
    authorizePayment(bank, memberId, { from, amount, limit: ACH_PAYMENT_LIMIT });
    const { created, isWaiting } = register(memberId, 'ach_payment');
    // A waiting payment moves no money yet. Approving its request calls `pay` and changes the
    // state to `processing`.
    if (!isWaiting) {
      pay(bank, memberId, { from, amount, description: 'ACH payment' });
    }
    return single.add(from, { ...body, ...created, state: isWaiting ? 'awaiting_approval' : 'processing' });
  });

  api.post('/ach_payments/scheduled', { ...guarded, schema: { body: PLANNED } }, async ({ body, memberId }) => {
    checkMayPay(bank.members.get(memberId), bank.accounts.getOwn(memberId, body.institution_account));
    checkParties(memberId, body);
    const day = findNextDay(body.recurring_rule, formatDay(bank.clock.now()));
    if (!day) {
      throw createPaymentError('invalid_schedule', 'This schedule has no day to come.');
    }
    const next_transfer_at = formatStartOfDay(day);
    // Checks the limit of the day of the payment, not of today. If the daily limit is $5,000, a
    // scheduled payment of $3,000 leaves $2,000 for that date, so a second one of $3,000 is
    // refused there but can still fit on another date.
    bank.limits.check(memberId, ACH_PAYMENT_LIMIT, body.amount, new Date(next_transfer_at));
    const { created, isWaiting } = register(memberId, 'scheduled_ach_payment');
    // A waiting schedule gets no `state` at all, only `dual_approval_state`, which the decision
    // later changes.
    const state = isWaiting ? { dual_approval_state: 'schedule_awaiting_approval' } : { state: 'active' };
    const payment = scheduled.add(body.institution_account, { ...body, ...created, ...state, next_transfer_at });
    // Has to follow the limit check above, or the payment would count against itself.
    startCounting(memberId, payment);
    return payment;
  });

  const waiting = fields({ state: oneOf('awaiting_approval') });
  api.get('/ach_payments', { schema: { querystring: waiting } }, async ({ memberId }) => ({
    results: single.list(memberId).filter(({ state }) => state === 'awaiting_approval'),
  }));

  // The query accepts one fixed value, so the handler doesn't read it and excludes the same two
  // states itself.
  const current = fields({ exclude_states: oneOf('schedule_rejected,expired') });
  api.get('/ach_payments/scheduled', { schema: { querystring: current } }, async ({ memberId }) => ({
    results: scheduled
      .list(memberId)
      .filter((payment) => payment.dual_approval_state !== 'schedule_rejected' && payment.state !== 'expired')
      .sort((one, other) => (one.next_transfer_at ?? '').localeCompare(other.next_transfer_at ?? '')),
  }));

  api.delete(
    '/ach_payments/scheduled/:id',
    { config: { right: 'send ACH payments' }, schema: { params: BY_ID } },
    async ({ params, memberId }, reply) => {
      const payment = scheduled.get(memberId, params.id);
      // The `onRequest` hook has already run at this point, so a payment can have expired during
      // this very request.
      if (payment.state === 'expired') {
        throw createHttpError(404, 'payment_not_found', 'There is no such payment.');
      }
      // Gives the amount back to the limit of its date, so another payment can use it.
      stopCounting(payment);
      scheduled.remove(memberId, params.id);
      // Without this step, colleagues would keep a request whose payment is gone. A payment that
      // needed no approval has no request to remove.
      const asked = approvals.list(memberId).find(({ payment }) => payment === params.id);
      if (asked) {
        approvals.remove(memberId, asked.id);
      }
      return reply.code(204).send();
    },
  );
};
