import type { modules } from '@/library';
import type { ServiceProps } from './returnsToAccountOverview';

export type OutcomeCallbacks = Pick<ServiceProps, 'onSuccess' | 'onError' | 'onUnknown'>;

/** Calls the callback for the payment's outcome as soon as the application is in the foreground. */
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
