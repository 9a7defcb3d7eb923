/*
 * Looks up a payment by its id in one of the two slices that hold ACH payments. An id that was
 * never stored gives undefined, so callers must handle a missing payment.
 */
import type { ACHPaymentRecord } from './achPayment';
import type { reducers, ScheduledACHPayment } from './slice';

interface StateWithACHPayments {
  achPayments: ReturnType<typeof reducers.achPayments>;
  scheduledACHPayments: ReturnType<typeof reducers.scheduledACHPayments>;
}

export function selectACHPaymentById(state: StateWithACHPayments, id: string): ACHPaymentRecord | undefined {
  return state.achPayments.byId[id];
}

export function selectScheduledACHPaymentById(
  state: StateWithACHPayments,
  id: string,
): ScheduledACHPayment | undefined {
  return state.scheduledACHPayments.byId[id];
}
