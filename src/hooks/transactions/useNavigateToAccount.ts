import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { accountsAPI, usePrefetch } from '@/library';
import { API as billPayAPI } from '../billPay/billPayRequests';
import { useNavigate } from '../navigation/useNavigate';
import { API as scheduledAPI } from '../scheduledTransfers/api';
import { API, getHistoryQueries } from './api';

/** Opens an account. Its history and what stands above it are on their way by the time that its screen is drawn. */
export function useNavigateToAccount(): (id: string) => void {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const sendAhead = usePrefetch();
  return useCallback(
    (id) => {
      // After a second press, nobody would ask any more.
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
