import type { modules } from '@/library';
import type { ServiceProps } from './returnsToAccountOverview';

export type Tellers = Pick<ServiceProps, 'onSuccess' | 'onError' | 'onUnknown'>;

/** Tells the member how a service has ended, in its own words. The bank's stay out of it. */
export function tellEnding(
  ending: modules.transfers.PaymentEnding,
  texts: modules.transfers.PaymentTexts,
  { onSuccess, onError, onUnknown }: Tellers,
): void {
  ending.tell(() => {
    if (ending.outcome === 'done') {
      onSuccess(ending.message);
    } else if (ending.outcome === 'unknown') {
      onUnknown(ending.message);
    } else {
      onError(ending.hint ?? texts.error);
    }
  });
}
