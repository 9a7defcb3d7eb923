import { useCallback } from 'react';
import { useListPayeesRequest, useListPaymentsRequest } from '@/hooks/billPay/billPayRequests';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';

/** Returns a function that fetches the scheduled transfers, bill payments and payees. */
export function useFetchScheduledItems() {
  const requests = [useFetchScheduledTransfers(), useListPayeesRequest(), useListPaymentsRequest()] as const;
  const [{ send: fetchTransfers }, { send: fetchPayees }, { send: fetchPayments }] = requests;
  const send = useCallback(() => {
    fetchTransfers();
    fetchPayments();
    // Last, because the list of payees can be long, and only bill payments need it.
    fetchPayees();
  }, [fetchTransfers, fetchPayees, fetchPayments]);
  return { send, requests };
}
