/*
 * Registers the flow for cashier's checks with `storm`. Filling in only passes the payment on as
 * route params, and the review then requests a check for its amount and shows the outcome as a
 * toast.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useCashiersCheckApi } from '@/features/accounts/services/cashiersCheck/useCashiersCheckApi';
import { useToasts } from '@/hooks/useToasts';
import { reviewedPayments } from './flows';
import { storm } from './storm';

storm("cashier's checks", {
  ...reviewedPayments,
  paths: ['accounts/ada-checking/withdrawals'],
  reviewRoute: 'RequestCashiersCheck',
  useFillIn() {
    const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
    return (payment) => navigate('RequestCashiersCheck', payment);
  },
  Review({ params, onDraw }) {
    const { throwToast } = useToasts();
    const tell = (kind: 'success' | 'error' | 'info') => (message: string) => throwToast({ kind, message });
    // An unknown outcome gets its own kind of toast, so it counts as neither success nor error.
    const tellers = { onSuccess: tell('success'), onError: tell('error'), onUnknown: tell('info') };
    const { request } = useCashiersCheckApi('ada-checking', tellers);
    const [isBusy, setIsBusy] = useState(false);
    const { amount } = params as { amount: number };
    // The outcome arrives through `tellers`. The promise only ends the busy state, even if it
    // rejects.
    const press = () => {
      setIsBusy(true);
      request(amount).finally(() => setIsBusy(false));
    };
    useEffect(() => onDraw({ press, isBusy }));
    return null;
  },
});
