import { useReviewBillPayment } from '@/features/payments/bills/useReviewBillPayment';
import { actions as billPayActions } from '@/store/slices/billPay';
import { actions as supportActions } from '@/store/slices/support';
import { days } from '@/ui/drawers';
import { createHolidays } from '../practice-bank/areas/support/records';
import { findArrival } from '../practice-bank/server/businessDays';
import { reviewedPayments } from './flows';
import { storm } from './storm';

const TRANSIT_DAYS = 2;

const PAYEE = { id: 'payee-electric', delivery_options: [{ transit_days: TRANSIT_DAYS }] };

/** Business days until an arrival date that stays valid during all retries. */
const DAYS_LEFT = 10;

storm('bills', {
  ...reviewedPayments,
  /** A getter, because the holidays change during the simulated years. */
  get given() {
    return [
      billPayActions.receivePayees({ payees: [PAYEE], meta: { total: 1 } }),
      supportActions.receiveHolidays({ holidays: createHolidays() }),
    ];
  },
  paths: ['payments/'],
  useFillIn() {
    const reviewPayment = useReviewBillPayment();
    return ({ from, amount, date }) => {
      // Every other payment uses the earliest arrival date, which changes at midnight.
      const arrival = amount % 2 === 0 ? findArrival(days.today(), TRANSIT_DAYS) : findArrival(date, DAYS_LEFT);
      return reviewPayment({ amount, accountId: from, payeeId: PAYEE.id, date: arrival });
    };
  },
});
