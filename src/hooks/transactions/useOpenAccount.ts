import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { accountsAPI, useSendAhead } from '@/library';
import { useNavigate } from '../navigation/useNavigate';
import { API, getHistoryQueries } from './api';

/** Opens an account. Its history is on its way by the time that its screen is drawn. */
export function useOpenAccount(): (id: string) => void {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const sendAhead = useSendAhead();
  return useCallback(
    (id) => {
      // After a second press, nobody would ask any more.
      if (isFocused()) {
        sendAhead(accountsAPI.fetch(id), ...getHistoryQueries([id]).map(API.fetchTransactions));
      }
      navigate('Account', { id });
    },
    [isFocused, navigate, sendAhead],
  );
}
