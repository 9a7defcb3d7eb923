import { logFirebaseEvent } from '@/analytics';
import { type StopOrder, usePostStopPayment } from '@/hooks/stopPayments/stopPaymentRequests';
import { useToasts } from '@/hooks/useToasts';
import { type OutcomeCallbacks, showPaymentOutcome } from '../showPaymentOutcome';

export interface StopFormProps extends OutcomeCallbacks {
  accountId: string;
}

/** Sends the values of a form. The event is described in English, whatever the member's language. */
export function useRequestStopPayment({ accountId, ...tellers }: StopFormProps, eventDescription: string) {
  const { send, loading } = usePostStopPayment();
  const { clearAllToasts } = useToasts();
  return {
    loading,
    async order(values: StopOrder): Promise<void> {
      const sent = send(accountId, values);
      if (sent) {
        // An earlier order's may still be there.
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
