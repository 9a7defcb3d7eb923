import type { PayeeRecord } from '@/library';
import type { BillPayment } from '@/store/slices/billPay';
import type { Bank } from '../../bank.ts';
import { DAY_MS, writeDay } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';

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
};

/** Whom each member pays through the bill-pay service, and what is still to be sent. */
export function createBillPay(bank: Bank) {
  const payment: BillPayment = {
    id: 'payment-electric',
    payee_id: 'payee-electric',
    from_account_id: 'ada-checking',
    amount: 9618,
    expected_arrival_date: writeDay(new Date(bank.clock.now().getTime() + 9 * DAY_MS)),
    recurring_rule: 'RRULE:FREQ=MONTHLY',
    state: 'pending',
  };
  return {
    payees: createRecords(bank, 'payee', PAYEES),
    payments: createRecords(bank, 'payment', { 'member-ada': [payment] }),
  };
}
