import { useCallback } from 'react';
import { useListPayeesRequest, useListPaymentsRequest } from '@/hooks/billPay/billPayRequests';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';

/** Fetches what the store keeps of the member's plans. `send` keeps its identity. */
export function useFetchScheduledItems() {
  const requests = [useFetchScheduledTransfers(), useListPayeesRequest(), useListPaymentsRequest()] as const;
  const [{ send: fetchTransfers }, { send: fetchPayees }, { send: fetchPayments }] = requests;
  const send = useCallback(() => {
    fetchTransfers();
    fetchPayments();
    // There may be hundreds, and only a bill is shown with its payee.
    fetchPayees();
  }, [fetchTransfers, fetchPayees, fetchPayments]);
  return { send, requests };
}
