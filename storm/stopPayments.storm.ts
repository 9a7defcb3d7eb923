/*
 * Runs the storm with stop-payment orders for one checking account. The payment travels to the
 * review as route parameters. The review draws nothing and hands its button and busy state over
 * through `onDraw`.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useRequestStopPayment } from '@/features/accounts/services/stopPayments/useRequestStopPayment';
import { useToasts } from '@/hooks/useToasts';
import { reviewedPayments } from './flows';
import { storm } from './storm';

storm('stop payments', {
  ...reviewedPayments,
  isUnique: true,
  paths: ['accounts/ada-checking/stops'],
  reviewRoute: 'StopPayment',
  useFillIn() {
    const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
    return (payment) => navigate('StopPayment', payment);
  },
  Review({ params, onDraw }) {
    const { throwToast } = useToasts();
    const tell = (kind: 'success' | 'error' | 'info') => (message: string) => throwToast({ kind, message });
    const tellers = { onSuccess: tell('success'), onError: tell('error'), onUnknown: tell('info') };
    const { order, loading } = useRequestStopPayment({ accountId: 'ada-checking', ...tellers }, 'Single check');
    const { amount } = params as { amount: number };
    // The amount doubles as the check number, so an amount of 1234 orders a stop for check "1234".
    const press = () => order({ min_check_number: String(amount), amount });
    // Without a dependency list, this runs after each render, so `press` and `isBusy` keep up with
    // the latest `order` and `loading`.
    useEffect(() => onDraw({ press, isBusy: loading }));
    return null;
  },
});
