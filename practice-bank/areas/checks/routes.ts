/*
 * Handles stop payments, withdrawals by cashier's check and pictures of cashed checks. The routes
 * for an account go through getAccount, which refuses accounts that lack the feature in question.
 * Stop orders then go to the shared store and withdrawals to pay. The pictures come from two image
 * files, the same for every check.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Area } from '../../server/area.ts';
import { pay } from '../../server/pay.ts';
import { createFieldError, createHttpError } from '../../server/refusals.ts';
import { BY_ID, CENTS, fields, type Schema } from '../../server/schemas.ts';
import { createStops } from './records.ts';

const CHECK_NUMBER: Schema<string> = { type: 'string', pattern: '^[0-9]{1,10}$' };

function getCheckImage(side: 'front' | 'back'): string {
  // The path starts from this module's folder, so it doesn't depend on where the process was
  // started. The file is read again on each call.
  return readFileSync(join(import.meta.dirname, `${side}.png`)).toString('base64');
}

export const checks: Area = (api, bank) => {
  const stops = bank.records(createStops);

  const getAccount = (memberId: string, accountId: string, feature: string) => {
    const { record } = bank.accounts.getOwn(memberId, accountId);
    // An account without a list of features is treated as one that offers none.
    if (!record.features?.includes(feature)) {
      throw createHttpError(403, 'not_allowed', 'This account does not offer that.');
    }
    return record;
  };

  api.get('/accounts/:id/stops', { schema: { params: BY_ID } }, async ({ params, memberId }) => ({
    stops: stops.list(getAccount(memberId, params.id, 'stop_payment').id),
  }));

  // A stop payment on one check contains the check's amount, and one on a range of checks the last check number.
  const order = {
    ...fields({ min_check_number: CHECK_NUMBER }, { amount: CENTS, max_check_number: CHECK_NUMBER }),
    minProperties: 2,
    maxProperties: 2,
  };
  api.post('/accounts/:id/stops', { schema: { params: BY_ID, body: order } }, async ({ params, body, memberId }) => {
    const { id } = getAccount(memberId, params.id, 'stop_payment');
    // Compares numbers, since as text 999 would come after 1000. Without a last number the left
    // side is NaN, the comparison is false, and an order for one check passes.
    if (Number(body.max_check_number) < Number(body.min_check_number)) {
      throw createFieldError('max_check_number', 'The range ends before it begins.');
    }
    // An order for a single check becomes a range that begins and ends with the same number, so
    // one test covers both kinds.
    const { min_check_number: first, max_check_number: last = first } = body;
    const isNamed = (number: number) => number >= Number(first) && number <= Number(last);
    const { bookings } = bank.accounts.getOwn(memberId, id);
    // One cashed check is enough to refuse the whole order: for the range from 1050 to 1059, a
    // booking of check 1055 does so.
    if (bookings.some(({ check }) => check && isNamed(Number(check.number)))) {
      throw createFieldError('min_check_number', 'This check has been cashed already.');
    }
    return { stop: stops.add({ account_id: id, ...body }) };
  });

  api.post(
    '/accounts/:id/withdrawals',
    { config: { right: 'send money' }, schema: { params: BY_ID, body: fields({ amount: CENTS }) } },
    async ({ params, body, memberId }) => {
      const { id } = getAccount(memberId, params.id, 'check_withdrawal');
      pay(bank, memberId, { from: id, amount: body.amount, description: "Cashier's check", source: 'check' });
      return {};
    },
  );

  api.get('/transactions/:id/images/', { schema: { params: BY_ID } }, async ({ params, memberId }) => {
    const bookings = bank.accounts.findAll(memberId).flatMap((account) => account.bookings);
    // The id must belong to a booking with a check. Other transactions get the same 404 as unknown
    // ids.
    if (!bookings.some(({ id, check }) => id === params.id && check)) {
      throw createHttpError(404, 'image_not_found', 'There is no picture of this transaction.');
    }
    return { check_images: { front: getCheckImage('front'), back: getCheckImage('back') } };
  });
};
