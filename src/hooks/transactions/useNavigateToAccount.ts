import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { accountsAPI, usePrefetch } from '@/library';
import { API as billPayAPI } from '../billPay/billPayRequests';
import { useNavigate } from '../navigation/useNavigate';
import { API as scheduledAPI } from '../scheduledTransfers/api';
import { API, getHistoryQueries } from './api';

/** Returns a function that opens an account and prefetches the data for its screen. */
export function useNavigateToAccount(): (id: string) => void {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const sendAhead = usePrefetch();
  return useCallback(
    (id) => {
      // The second tap of a double tap doesn't prefetch, because no screen would use the responses.
      if (isFocused()) {
        sendAhead(
          accountsAPI.fetch(id),
          ...getHistoryQueries([id]).map(API.fetchTransactions),
          API.fetchHolds(id),
          scheduledAPI.fetchAll(),
          billPayAPI.listPayments(),
        );
      }
      navigate('Account', { id });
    },
    [isFocused, navigate, sendAhead],
  );
}
