/*
 * Keeps payees and bill payments and makes the payments that are due. The routes call
 * `carryOutDue` before they handle a request, and it catches up on every day that has passed since
 * the last one. Each due payment is booked if the funds suffice, then either moves to its next
 * date or ends as processed or failed.
 */
import type { PayeeRecord } from '@/library';
import type { BillPayment } from '@/store/slices/billPay';
import type { Bank } from '../../bank.ts';
import { findArrival } from '../../server/businessDays.ts';
import { DAY_MS, formatDay } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { getBalances } from '../accounts/ledger.ts';
import { findNextDay } from '../transfers/schedule.ts';

const PAYEES: Record<string, PayeeRecord[]> = {
  'member-ada': [
    {
      id: 'payee-electric',
      type: 'business',
      name: 'Maple River Electric',
      masked_account_number: '*****6789',
      delivery_options: [{ transit_days: 2 }],
    },
  ],
  'member-max': [
    {
      id: 'payee-water',
      type: 'business',
      name: 'Maple River Water',
      masked_account_number: '*****4321',
      delivery_options: [{ transit_days: 2 }],
    },
  ],
  'member-rita': Array.from({ length: 300 }, (_, index) => ({
    id: `payee-rita-${index + 1}`,
    type: 'business',
    name: `BAKERY SUPPLIER ${index + 1}`,
    masked_account_number: '*****6789',
    delivery_options: [{ transit_days: 2 }],
  })),
};

/**
 * The day on which the money leaves the account. Payments without a send date, such as repeated
 * ones, use their arrival date.
 */
function getPaymentDay({ send_date, expected_arrival_date = '' }: BillPayment): string {
  return send_date ?? expected_arrival_date;
}

export function createBillPay(bank: Bank) {
  const payment: BillPayment = {
    id: '8000',
    payee_id: 'payee-electric',
    from_account_id: 'ada-checking',
    amount: 9618,
    expected_arrival_date: findArrival(formatDay(new Date(bank.clock.now().getTime() + 9 * DAY_MS)), 0),
    recurring_rule: 'RRULE:FREQ=MONTHLY',
    state: 'pending',
  };
  const payments = createRecords(bank, 'payment', { 'member-ada': [payment] });
  const payees = createRecords(bank, 'payee', PAYEES);

  // Holds the planned date of a repeated payment by its id, before any move to a business day.
  const plannedDays = new Map<string, string>();

  /** Books a bill payment. Returns false if the funds are insufficient. */
  function send({ payee_id, from_account_id, amount: asked }: BillPayment, at: Date): boolean {
    const amount = asked ?? 0;
    const account = bank.accounts.get(from_account_id ?? '');
    const payee = payees.listAll().find(({ id }) => id === payee_id);
    // An amount equal to the available balance is still covered. An unknown account counts as not
    // covered.
    const isCovered = account && amount <= (getBalances(account).available ?? 0);
    if (isCovered) {
      bank.accounts.book(account, {
        amount: -amount,
        description: `Bill pay to ${payee?.name ?? 'deleted payee'}`,
        at,
      });
    }
    return Boolean(isCovered);
  }

  return {
    payees,
    payments,

    /** Makes each payment after the end of its day. A recurring payment is then scheduled for its next date. */
    carryOutDue(): void {
      const today = formatDay(bank.clock.now());
      for (const due of payments.listAll()) {
        // Stops at yesterday, so a payment due today waits until tomorrow. The loop repeats for
        // missed dates: a weekly payment that is 15 days late is made three times. Days are
        // compared as text, which works because the year comes first.
        for (let day = getPaymentDay(due); due.state === 'pending' && day < today; day = getPaymentDay(due)) {
          const at = new Date(`${day}T12:00:00Z`);
          const state = send(due, at) ? 'processed' : 'failed';
          // A payment delayed by a weekend must not delay later ones, so the next date is based on the planned date.
          const planned = plannedDays.get(due.id) ?? day;
          // Searches from the day after the planned date, or the same date would be found again.
          const following = formatDay(new Date(Date.parse(`${planned}T12:00:00Z`) + DAY_MS));
          const next = findNextDay(`DTSTART:${planned.replaceAll('-', '')}\n${due.recurring_rule}`, following);
          if (next) {
            plannedDays.set(due.id, next);
          }
          // Clears the send date, because `getPaymentDay` prefers it and would otherwise return
          // the old day again and again.
          const later = next && { expected_arrival_date: findArrival(next, 0), send_date: undefined };
          // With a next date the payment stays pending, whatever the result of this one. Only the
          // last one records `processed` or `failed`.
          Object.assign(due, later ?? { state });
        }
      }
    },
  };
}
