import type { modules } from '@/library';
import type { ServiceProps } from './returnsToAccountOverview';

export type OutcomeCallbacks = Pick<ServiceProps, 'onSuccess' | 'onError' | 'onUnknown'>;

/** Tells the member how a service has ended, where they see it. */
export function showPaymentOutcome(
  ending: modules.transfers.PaymentResult,
  { onSuccess, onError, onUnknown }: OutcomeCallbacks,
): void {
  ending.tell(() => {
    if (ending.outcome === 'done') {
      onSuccess(ending.message);
    } else if (ending.outcome === 'unknown') {
      onUnknown(ending.message);
    } else {
      onError(ending.message);
    }
  });
}
