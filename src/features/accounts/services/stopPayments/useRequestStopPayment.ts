import { logFirebaseEvent } from '@/analytics';
import { type StopOrder, usePostStopPayment } from '@/hooks/stopPayments/stopPaymentRequests';
import { useToasts } from '@/hooks/useToasts';
import { type OutcomeCallbacks, showPaymentOutcome } from '../showPaymentOutcome';

export interface StopFormProps extends OutcomeCallbacks {
  accountId: string;
}

/** Sends a stop payment request. `eventDescription` is for analytics and always in English. */
export function useRequestStopPayment({ accountId, ...tellers }: StopFormProps, eventDescription: string) {
  const { send, loading } = usePostStopPayment();
  const { clearAllToasts } = useToasts();
  return {
    loading,
    async order(values: StopOrder): Promise<void> {
      const sent = send(accountId, values);
      if (sent) {
        // The toast of an earlier stop payment may still be visible.
        clearAllToasts();
        logFirebaseEvent('tap_request_stop_payment', eventDescription);
      }
      const ending = await sent;
      if (ending) {
        showPaymentOutcome(ending, tellers);
      }
    },
  };
}
