import { type DualApproval, entities, selectACHPaymentById, selectScheduledACHPaymentById } from '@/library';
import type { RootState } from '@/store/reducers';

/**
 * Returns the payment of an approval request. Undefined until the wires are fetched, because only the requests are
 * persisted.
 */
export function selectPaymentOfApproval(state: RootState, { wire = '', ach = '', scheduledACH = '' }: DualApproval) {
  return (
    entities.wires.selectWire(state, wire) ??
    selectACHPaymentById(state, ach) ??
    selectScheduledACHPaymentById(state, scheduledACH)
  );
}

/** Returns the id of an ACH payment's recipient. Undefined for wires, which contain their beneficiary. */
export function selectRecipientId(state: RootState, approval: DualApproval): string | undefined {
  const payment = selectPaymentOfApproval(state, approval);
  return (payment && 'recipient' in payment && payment.recipient) || undefined;
}
