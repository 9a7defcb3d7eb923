import { logFirebaseEvent } from '@/analytics';
import { type StopOrder, usePostStopPayment } from '@/hooks/stopPayments/stopPaymentRequests';

export interface StopFormProps {
  accountId: string;
  onSuccess(): void;
  onError(): void;
}

/** Sends the values of a form. The event is described in English, whatever the member's language. */
export function useStopOrder({ accountId, onSuccess, onError }: StopFormProps, eventDescription: string) {
  const { send, loading } = usePostStopPayment();
  return {
    loading,
    order: (values: StopOrder) => {
      send(accountId, values, { onSuccess, onError });
      logFirebaseEvent('tap_request_stop_payment', eventDescription);
    },
  };
}
