import type { modules } from '@/library';
import type { ServiceProps } from './returnsToAccountOverview';

export type Tellers = Pick<ServiceProps, 'onSuccess' | 'onError' | 'onUnknown'>;

/** Tells the member how a service has ended, where they see it. */
export function tellEnding(ending: modules.transfers.PaymentEnding, { onSuccess, onError, onUnknown }: Tellers): void {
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
