/*
 * Serves payees and bill payments. Payees belong to a business or to a single member, while
 * payments are stored under the account that pays them. A new payment is only checked and stored
 * here; the money moves in `carryOutDue`, which the hook runs at the start of later requests.
 * Records are converted on their way out, so the stored form and the API format differ.
 */
import { randomUUID } from 'node:crypto';
import type { PayeeRecord } from '@/library';
import type { BillPayment } from '@/store/slices/billPay';
import type { Area } from '../../server/area.ts';
import { findArrival, isBusinessDay } from '../../server/businessDays.ts';
import { formatDay } from '../../server/clock.ts';
import { createHttpError, createPaymentError } from '../../server/refusals.ts';
import { checkMayPay, mayPayFrom } from '../../server/rights.ts';
import {
  ADDRESS,
  BY_ID,
  CENTS,
  DAY,
  FILLED,
  fields,
  ID,
  IGNORE_WARNINGS,
  oneOf,
  type Schema,
  type ValueOf,
} from '../../server/schemas.ts';
import type { BankAccount } from '../accounts/ledger.ts';
import { createBillPay } from './records.ts';

const PHONE: Schema<string> = { type: 'string', pattern: '^[0-9]{10}$' };
const DESCRIPTION = { name: FILLED, description: FILLED, phone: PHONE };

const BUSINESS = fields({ ...DESCRIPTION, type: oneOf('business'), address: ADDRESS, account_number: FILLED });
const PERSON = fields({ ...DESCRIPTION, type: oneOf('personal'), email: FILLED, passphrase: FILLED });
/**
 * Accepts either form in full. `type` decides which one applies, since each schema allows a single
 * value for it.
 */
const NEW_PAYEE: Schema<ValueOf<typeof BUSINESS> | ValueOf<typeof PERSON>> = { anyOf: [BUSINESS, PERSON] };

/** Business days until a payment reaches a new payee. */
const TRANSIT_DAYS = 2;

/** Converts a payment to the API format, in which the id is a number and the amount a string. */
function toPaymentRecord({ id, amount, ...payment }: BillPayment) {
  // The conversion works because payment ids are digits only, such as `8000`.
  return { ...payment, id: Number(id), amount: String(amount) };
}

export const billPay: Area = (api, bank) => {
  const book = bank.records(createBillPay);
  // Numbers new payments from 8001, because the sample payment already has the id 8000.
  let paymentCount = 0;

  // The bank has no timer, so each request first makes the payments that are due.
  api.addHook('onRequest', async () => book.carryOutDue());

  const getToday = () => formatDay(bank.clock.now());

  // A payee without delivery options counts as reached on the same day.
  const getTransitDays = ({ delivery_options: [delivery] = [] }: PayeeRecord) => delivery?.transit_days ?? 0;
  // Leaves out the full account number, so only the masked one is returned. The arrival date is
  // worked out anew each time, because it depends on today.
  const describe = ({ account_number, ...payee }: PayeeRecord): PayeeRecord => {
    const transit_days = getTransitDays(payee);
    return { ...payee, delivery_options: [{ transit_days, date: findArrival(getToday(), transit_days) }] };
  };

  // Only checking accounts held at this bank can pay bills, not linked ones from elsewhere.
  const canPayBills = ({ record }: BankAccount) =>
    record.source === 'institution' && record.product?.type === 'checking';
  /** Returns the id of the default account for bill payments. */
  const findMainAccount = (memberId: string) =>
    bank.accounts
      .findAll(memberId)
      .find((account) => canPayBills(account) && mayPayFrom(bank.members.get(memberId), account))?.record.id ?? '';

  api.get('/payees/', async ({ memberId }) => {
    const payees = book.payees.list(memberId).map(describe);
    return { payees, meta: { total: payees.length } };
  });

  api.post(
    '/payees',
    { config: { right: 'manage payees' }, schema: { body: NEW_PAYEE } },
    async ({ body, memberId }) => {
      // Only businesses have an account number, so a person gets no masked number either.
      const number = 'account_number' in body ? body.account_number : undefined;
      // Payees of a business are stored under the organization, so colleagues share them.
      const owner = bank.members.get(memberId)?.user.org_uuid ?? memberId;
      const payee = book.payees.add(owner, {
        ...body,
        id: randomUUID(),
        masked_account_number: number && `*****${number.slice(-4)}`,
        delivery_options: [{ transit_days: TRANSIT_DAYS }],
      });
      return { payee: describe(payee) };
    },
  );

  api.delete(
    '/payees/:id',
    { config: { right: 'manage payees' }, schema: { params: BY_ID } },
    async ({ params, memberId }) => {
      // Looks up the payee on behalf of the member first, so the search through all payments below
      // starts from a payee that this member can access.
      const { id } = book.payees.get(memberId, params.id);
      // Checks all payments, because a colleague may pay this payee from an account that the member can't access.
      if (book.payments.listAll().some(({ payee_id, state }) => payee_id === id && state === 'pending')) {
        throw createHttpError(
          409,
          'payments_pending',
          'This payee can’t be removed while payments to them are scheduled.',
        );
      }
      book.payees.remove(memberId, id);
      return {};
    },
  );

  const scheduled = fields({ category: oneOf('scheduled') });
  api.get('/payments/', { schema: { querystring: scheduled } }, async ({ memberId }) => {
    const payments = book.payments.list(memberId).map(toPaymentRecord);
    return { payments, meta: { total: payments.length } };
  });

  // The second group of fields is optional, so the handler has to choose an account if none is
  // given.
  const payment = fields(
    { payee_id: ID, amount: CENTS, expected_arrival_date: DAY, send_date: DAY },
    { from_account_id: ID, ignore_warnings: IGNORE_WARNINGS },
  );
  api.post(
    '/payments/',
    { config: { right: 'pay bills' }, schema: { body: payment } },
    async ({ body: { ignore_warnings, ...asked }, memberId }) => {
      // Transit time comes from the stored payee and not from the request, so the dates below can
      // be checked against it.
      const transitDays = getTransitDays(book.payees.get(memberId, asked.payee_id));
      const { send_date, expected_arrival_date } = asked;
      const from_account_id = asked.from_account_id ?? findMainAccount(memberId);
      const from = bank.accounts.find(memberId, from_account_id);
      // An account named in the request has to pass the same test as the default one.
      if (!from || !canPayBills(from)) {
        throw createPaymentError('invalid_account', 'Bills are paid from a checking account that lies here.');
      }
      checkMayPay(bank.members.get(memberId), from);
      // Today is still allowed as the send date, and the arrival has to be a business day.
      if (send_date < getToday() || !isBusinessDay(expected_arrival_date)) {
        throw createPaymentError('invalid_date', 'No payment can be made on this day.');
      }
      // Both dates have to agree. With two business days in transit, a payment sent on a Monday
      // arrives on Wednesday if no holiday lies between.
      if (findArrival(send_date, transitDays) !== expected_arrival_date) {
        throw createPaymentError('invalid_send_date', `A payment sent on ${send_date} arrives on another day.`);
      }
      // The rule has a single date, so `carryOutDue` finds no next one and ends the payment as
      // processed or failed.
      const rule = { recurring_rule: 'RRULE:FREQ=DAILY;COUNT=1', state: 'pending' };
      // Counts only after all checks, so a refused payment uses up no number.
      paymentCount += 1;
      const id = String(8000 + paymentCount);
      return {
        payment: toPaymentRecord(book.payments.add(from_account_id, { ...asked, ...rule, id, from_account_id })),
      };
    },
  );

  api.delete(
    '/payments/:id',
    { config: { right: 'pay bills' }, schema: { params: BY_ID } },
    async ({ params, memberId }) => {
      // Due payments were made by the hook just before, so a payment whose day has passed is no
      // longer pending and can't be cancelled.
      if (book.payments.get(memberId, params.id).state !== 'pending') {
        throw createHttpError(404, 'payment_not_found', 'There is no such payment.');
      }
      book.payments.remove(memberId, params.id);
      return {};
    },
  );
};
