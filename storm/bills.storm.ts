import { useReviewBillPayment } from '@/features/payments/bills/useReviewBillPayment';
import { actions as billPayActions } from '@/store/slices/billPay';
import { actions as supportActions } from '@/store/slices/support';
import { findArrival } from '../practice-bank/areas/billPay/businessDays';
import { createHolidays } from '../practice-bank/areas/support/records';
import { reviewedPayments } from './flows';
import { storm } from './storm';

const PAYEE = { id: 'payee-electric', delivery_options: [{ transit_days: 2 }] };

const SHOWN = { displayAccount: '', displayPayee: '', displayDate: '' };

/** More business days than pass while a member tries. */
const DAYS_LEFT = 10;

storm('bills', {
  ...reviewedPayments,
  given: [
    billPayActions.receivePayees({ payees: [PAYEE], meta: { total: 1 } }),
    supportActions.receiveHolidays({ holidays: createHolidays() }),
  ],
  paths: ['payments/'],
  useFillIn() {
    const reviewPayment = useReviewBillPayment();
    return ({ from, amount, date }) =>
      reviewPayment({ ...SHOWN, amount, accountId: from, payeeId: PAYEE.id, date: findArrival(date, DAYS_LEFT) });
  },
});
