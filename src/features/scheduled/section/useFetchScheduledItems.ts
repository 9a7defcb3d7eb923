import { useCallback } from 'react';
import { useFetchScheduledTransfers } from '@/hooks/transfers/scheduledTransferRequests';
import { useListPayeesRequest, useListPaymentsRequest } from '../billPay/billPayRequests';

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
