import { createDeepEqualSelector } from '@/library';
import type { RootState } from '../reducers';
import { type BillPayment, selectPayments } from '../slices/billPay';
import { type ScheduledTransfer, selectScheduledTransfersForAccount } from '../slices/scheduledTransfers';
import { toBillPaymentModel } from './toBillPaymentModel';

export type ScheduledItem = ScheduledTransfer | BillPayment;

/** A transfer may have no next day, as while the bank holds it back. What is paid to a payee is a bill. */
export function isTransfer(item: ScheduledItem): item is ScheduledTransfer {
  return !('payee_id' in item);
}

/** On which the money next moves. */
function getDay(item: ScheduledItem): string {
  const date = isTransfer(item) ? item.next_transfer_at : toBillPaymentModel(item).nextDay;
  return (date ?? '').slice(0, 'yyyy-MM-dd'.length);
}

/** What is planned on an account, the next first. */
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
