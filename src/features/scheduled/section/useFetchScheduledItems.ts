import { useCallback } from 'react';
import { useListPayeesRequest, useListPaymentsRequest } from '@/hooks/billPay/billPayRequests';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';

/** Gives a function that fetches what the store keeps of the member's plans. It keeps its identity. */
export function useFetchScheduledItems(): () => void {
  const { send: fetchTransfers } = useFetchScheduledTransfers();
  const { send: fetchPayees } = useListPayeesRequest();
  const { send: fetchPayments } = useListPaymentsRequest();
  return useCallback(() => {
    fetchTransfers();
    fetchPayees();
    fetchPayments();
  }, [fetchTransfers, fetchPayees, fetchPayments]);
}
