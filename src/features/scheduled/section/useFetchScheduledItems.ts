import { useCallback } from 'react';
import { useListPayeesRequest, useListPaymentsRequest } from '@/hooks/billPay/billPayRequests';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';

/** Fetches what the store keeps of the member's plans. `send` keeps its identity. */
export function useFetchScheduledItems() {
  const requests = [useFetchScheduledTransfers(), useListPayeesRequest(), useListPaymentsRequest()] as const;
  const [{ send: fetchTransfers }, { send: fetchPayees }, { send: fetchPayments }] = requests;
  const send = useCallback(() => {
    fetchTransfers();
    fetchPayees();
    fetchPayments();
  }, [fetchTransfers, fetchPayees, fetchPayments]);
  return { send, requests };
}
