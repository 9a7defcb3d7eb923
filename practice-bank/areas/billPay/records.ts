import type { PayeeRecord } from '@/library';
import type { BillPayment } from '@/store/slices/billPay';
import type { Bank } from '../../bank.ts';
import { DAY_MS, writeDay } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { getBalances } from '../accounts/ledger.ts';
import { findNextDay } from '../transfers/schedule.ts';
import { findArrival } from './businessDays.ts';

const PAYEES: Record<string, PayeeRecord[]> = {
  'member-ada': [
    {
      id: 'payee-electric',
      type: 'business',
      name: 'MAPLE RIVER ELECTRIC',
      masked_account_number: '*****6789',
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

/** On which the money leaves. */
function findDay({ send_date, expected_arrival_date = '' }: BillPayment): string {
  return send_date ?? expected_arrival_date;
}

/** Whom each member pays through the bill-pay service, and what is still to be sent. */
export function createBillPay(bank: Bank) {
  const payment: BillPayment = {
    id: '8000',
    payee_id: 'payee-electric',
    from_account_id: 'ada-checking',
    amount: 9618,
    expected_arrival_date: findArrival(writeDay(new Date(bank.clock.now().getTime() + 9 * DAY_MS)), 0),
    recurring_rule: 'RRULE:FREQ=MONTHLY',
    state: 'pending',
  };
  const payments = createRecords(bank, 'payment', { 'member-ada': [payment] });
  const payees = createRecords(bank, 'payee', PAYEES);

  /** Without cover nothing is sent. */
  function send({ payee_id, from_account_id, amount: asked }: BillPayment, at: Date): void {
    const amount = asked ?? 0;
    const account = bank.accounts.get(from_account_id ?? '');
    const payee = payees.listAll().find(({ id }) => id === payee_id);
    if (account && amount <= (getBalances(account).available ?? 0)) {
      bank.accounts.book(account, { amount: -amount, description: `Bill pay to ${payee?.name ?? 'a payee'}`, at });
    }
  }

  return {
    payees,
    payments,

    /** Sends every payment at the end of its day. One that repeats then waits for its next day. */
    carryOutDue(): void {
      const today = writeDay(bank.clock.now());
      for (const due of payments.listAll()) {
        for (let day = findDay(due); due.state === 'pending' && day < today; day = findDay(due)) {
          const at = new Date(`${day}T12:00:00Z`);
          send(due, at);
          const following = writeDay(new Date(at.getTime() + DAY_MS));
          const next = findNextDay(`DTSTART:${day.replaceAll('-', '')}\n${due.recurring_rule}`, following);
          Object.assign(due, next ? { expected_arrival_date: next, send_date: undefined } : { state: 'processed' });
        }
      }
    },
  };
}
