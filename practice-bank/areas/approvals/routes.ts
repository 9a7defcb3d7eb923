/*
 * Lists approval requests and carries out the decisions on them. A request points to a wire, a
 * one-time ACH payment or a scheduled one, and `payments` maps its kind to the matching records. A
 * decision first changes the payment, then marks the request as answered by setting `responder`.
 * The records are shared with the areas that create the payments, so changes made here show up
 * there. Limits are adjusted at the start and on rejection.
 */
import type { Area } from '../../server/area.ts';
import { pay } from '../../server/pay.ts';
import { createHttpError, createPaymentError } from '../../server/refusals.ts';
import { BY_ID, fields, oneOf } from '../../server/schemas.ts';
import { createAchPayments } from '../achPayments/records.ts';
import { requireSudo } from '../sudo/routes.ts';
import { createWires } from '../wires/records.ts';
import { bookWire } from '../wires/sendWire.ts';
import { type Approval, createApprovals } from './records.ts';

export const approvals: Area = (api, bank) => {
  const book = bank.records(createApprovals);
  const wires = bank.records(createWires);
  const { single, scheduled, stopCounting, restartIfLate } = bank.records(createAchPayments);
  // Returns null for an unknown id and also for a request that has no responder yet.
  const tellPerson = (id = '') => bank.members.get(id)?.user ?? null;

  const payments = { wire: wires, ach_payment: single, scheduled_ach_payment: scheduled };
  const findPayment = (memberId: string, { kind, payment }: Approval) => payments[kind].get(memberId, payment);
  /** True if the member can access the payment's account. Payments that expired without a decision aren't listed. */
  const isListed = (memberId: string, { kind, payment, responder }: Approval) =>
    payments[kind].list(memberId).some(({ id, state }) => id === payment && (responder || state !== 'expired'));

  /** Adds a payment to its requester's used limit, or subtracts it. Scheduled payments are counted in achPayments. */
  function count({ kind, payment: id, requester }: Approval, sign: 1 | -1): void {
    // Searches all payments, not those of one member, because at the start nobody is asking. For
    // scheduled payments the result is false, so they are skipped.
    const payment = kind !== 'scheduled_ach_payment' && payments[kind].listAll().find((each) => each.id === id);
    if (payment) {
      const limit = kind === 'wire' ? 'wire' : 'unverified_ach_push';
      // The usage belongs to the day when the payment was created, so a rejection gives the amount
      // back to that same day.
      bank.limits.use(requester, limit, sign * (payment.amount ?? 0), new Date(payment.created_at ?? ''));
    }
  }
  // Runs once, when the area is set up, so that the pending sample payments already take up their
  // requesters' limits.
  for (const approval of book.listAll().filter(({ responder }) => !responder)) {
    count(approval, 1);
  }

  function tell(memberId: string, approval: Approval) {
    const { id: uuid, kind, requester, responder } = approval;
    const payment = findPayment(memberId, approval);
    const { created_at } = payment;
    // The application would show the state `expired` instead of the decision on the scheduled payment.
    const told = kind === 'scheduled_ach_payment' && responder ? { ...payment, state: undefined } : payment;
    return {
      uuid,
      created_at,
      requester: tellPerson(requester),
      responder: tellPerson(responder),
      [kind]: told,
    };
  }

  // Both lists work alike and differ only in whether the request has been answered.
  const serve = (path: string, belongsToPath: (approval: Approval) => boolean) =>
    api.get(path, async ({ memberId }) => {
      if (!tellPerson(memberId)?.org_uuid) {
        throw createHttpError(403, 'permission_denied', 'Only businesses approve payments.');
      }
      // `isListed` has to filter before `tell` runs, because `tell` looks up the payment on behalf
      // of the member, who may lack access to its account.
      const listed = book.list(memberId).filter((approval) => belongsToPath(approval) && isListed(memberId, approval));
      return { approval_requests: listed.map((approval) => tell(memberId, approval)) };
    });
  serve('/approval_requests/', ({ responder }) => !responder);
  serve('/responded_approval_requests', ({ responder }) => Boolean(responder));

  /** Approves a payment. One-time payments are then made immediately, scheduled payments on their date. */
  function approve(memberId: string, approval: Approval): void {
    if (approval.kind === 'scheduled_ach_payment') {
      const payment = scheduled.get(memberId, approval.payment);
      if (payment.state === 'expired') {
        throw createPaymentError('too_late', 'The day of this payment has passed.');
      }
      // Returns a new start if the first day has passed. The approval then stops with an error so
      // that the approver sees the changed date, and the next attempt finds a start that is no
      // longer late.
      const start = restartIfLate(payment);
      if (start) {
        const date = new Date(start).toLocaleDateString('en-US', { dateStyle: 'long', timeZone: 'UTC' });
        const description = `The first day of this payment has passed. It now starts on ${date}. Please check it again.`;
        throw createPaymentError('first_day_passed', description);
      }
      payment.dual_approval_state = 'schedule_approved';
      return;
    }
    if (approval.kind === 'wire') {
      const wire = wires.get(memberId, approval.payment);
      // Booking comes before the change of state, so a wire that can't be booked keeps its old
      // state.
      bookWire(bank, memberId, wire);
      Object.assign(wire, { state: 'processing', display_state: 'Submitted' });
      return;
    }
    const payment = single.get(memberId, approval.payment);
    const { institution_account: from, amount } = payment;
    // The payment was stored without being paid, so the money moves only now. If `pay` throws, the
    // state stays as it was and the request remains open.
    pay(bank, memberId, { from, amount, description: 'ACH payment', isAdmitted: true });
    payment.state = 'processing';
  }

  function reject(memberId: string, approval: Approval): void {
    const isScheduled = approval.kind === 'scheduled_ach_payment';
    // Scheduled payments keep the decision in a field of their own, the other kinds in `state`.
    // Wires also need a matching text for display.
    const changes = isScheduled ? { dual_approval_state: 'schedule_rejected' } : { state: 'rejected_approval' };
    const display = approval.kind === 'wire' ? { display_state: 'Rejected approval' } : {};
    Object.assign(findPayment(memberId, approval), changes, display);
    if (isScheduled) {
      stopCounting(scheduled.get(memberId, approval.payment));
    }
    // Gives back the amount of a wire or one-time payment. It does nothing for a scheduled
    // payment, which `stopCounting` has already handled, so nothing is subtracted twice.
    count(approval, -1);
  }

  api.post(
    '/approval_requests/:id',
    {
      config: { right: 'approve payments' },
      preHandler: requireSudo(bank),
      schema: { params: BY_ID, body: fields({ action: oneOf('approve', 'reject') }) },
    },
    async ({ params, body, memberId }) => {
      const approval = book.get(memberId, params.id);
      // Enforces that two people are involved: the requester can neither approve nor reject.
      if (approval.requester === memberId) {
        throw createHttpError(403, 'permission_denied', 'Somebody else has to decide on your payment.');
      }
      // Prevents a second decision, which could pay twice or subtract from the limit twice.
      if (approval.responder) {
        throw createPaymentError('already_answered', 'Somebody has decided on this payment already.');
      }
      (body.action === 'approve' ? approve : reject)(memberId, approval);
      // Set only after the decision has been carried out. If `approve` throws, for example because
      // the first day has passed, the request stays pending and can be tried again.
      approval.responder = memberId;
      return { approval_request: tell(memberId, approval) };
    },
  );
};
