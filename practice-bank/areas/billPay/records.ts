import type { PayeeRecord } from '@/library';
import type { BillPayment } from '@/store/slices/billPay';
import { type Clock, DAY_MS, writeDay } from '../../server/clock.ts';

/** Whom each member pays through the bill-pay service, and what is still to be sent. */
export function createBillPay(clock: Clock) {
  const payees: (PayeeRecord & { memberId: string })[] = [
    {
      id: 'payee-electric',
      memberId: 'member-ada',
      type: 'business',
      name: 'MAPLE RIVER ELECTRIC',
      masked_account_number: '*****6789',
      delivery_options: [{ transit_days: 2 }],
    },
  ];
  const arrival = writeDay(new Date(clock.now().getTime() + 9 * DAY_MS));
  const payments = new Map<string, BillPayment & { memberId: string }>([
    [
      'payment-electric',
      {
        id: 'payment-electric',
        memberId: 'member-ada',
        payee_id: 'payee-electric',
        from_account_id: 'ada-checking',
        amount: 9618,
        expected_arrival_date: arrival,
        recurring_rule: 'RRULE:FREQ=MONTHLY',
        state: 'pending',
      },
    ],
  ]);
  return { payees, payments };
}
