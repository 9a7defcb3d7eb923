import { createDeepEqualSelector } from '@/library';
import type { RootState } from '../reducers';
import { type BillPayment, selectPayments } from '../slices/billPay';
import { type ScheduledTransfer, selectScheduledTransfersForAccount } from '../slices/scheduledTransfers';
import { getBillPaymentSchedule } from './getBillPaymentSchedule';

export type ScheduledItem = ScheduledTransfer | BillPayment;

/** True for a transfer. Only bill payments have a `payee_id`. */
export function isTransfer(item: ScheduledItem): item is ScheduledTransfer {
  return !('payee_id' in item);
}

/** Returns the date of the next payment, or an empty string if there is none. */
function getDay(item: ScheduledItem): string {
  const date = isTransfer(item) ? item.next_transfer_at : getBillPaymentSchedule(item).nextDay;
  return (date ?? '').slice(0, 'yyyy-MM-dd'.length);
}

/** Returns the scheduled transfers and bill payments of an account, sorted by their next date. */
export const selectScheduledTransfersAndPayments = createDeepEqualSelector(
  [
    (state: RootState, accountId: string) => selectScheduledTransfersForAccount(state, accountId),
    (state: RootState, accountId: string) => selectPayments(state, accountId),
  ],
  (transfers, payments): ScheduledItem[] =>
    [...transfers, ...payments].sort((one, other) => {
      const [day, otherDay] = [getDay(one), getDay(other)];
      return day === otherDay ? 0 : day < otherDay ? -1 : 1;
    }),
);
