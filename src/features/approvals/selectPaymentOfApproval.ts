import { type DualApproval, entities, selectACHPaymentById, selectScheduledACHPaymentById } from '@/library';
import type { RootState } from '@/store/reducers';

/** The payment that a request is about. The device keeps requests, but no wires: these come from the bank once more. */
export function selectPaymentOfApproval(state: RootState, { wire = '', ach = '', scheduledACH = '' }: DualApproval) {
  return (
    entities.wires.selectWire(state, wire) ??
    selectACHPaymentById(state, ach) ??
    selectScheduledACHPaymentById(state, scheduledACH)
  );
}

/** Returns the id of an ACH payment's recipient. A wire has none: it contains its beneficiary. */
export function selectRecipientId(state: RootState, approval: DualApproval): string | undefined {
  const payment = selectPaymentOfApproval(state, approval);
  return (payment && 'recipient' in payment && payment.recipient) || undefined;
}
