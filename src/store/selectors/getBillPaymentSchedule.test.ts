/*
 * Checks how the arrival date and the recurrence rule together determine the next date of a bill
 * payment, with the clock stopped at noon on January 2.
 */
import { getBillPaymentSchedule } from './getBillPaymentSchedule';

jest.useFakeTimers({ now: new Date('2027-01-02T12:00:00') });

/**
 * The rule gives December 1, January 1 and February 1, so its next date after January 2 is
 * February 1.
 */
const bill = { id: '1', payee_id: 'city', state: 'pending', recurring_rule: 'DTSTART:20261201\nRRULE:FREQ=MONTHLY' };

test.each([
  ['that the bank has postponed from January 1 is due on its new date', '2027-01-04', '2027-01-04'],
  ['that arrives today is due today', '2027-01-02', '2027-01-02'],
  ['whose arrival date has passed is due on the next date of its rule', '2027-01-01', '2027-02-01'],
  ['without an arrival date is due on the next date of its rule', undefined, '2027-02-01'],
])('a monthly bill payment %s', (_name, expected_arrival_date, nextDay) => {
  expect(getBillPaymentSchedule({ ...bill, expected_arrival_date })).toMatchObject({ frequency: 'Monthly', nextDay });
});
