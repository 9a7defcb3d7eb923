/*
 * Registers the deposit flow with `storm`, based on `olderTransfers`. Filling in builds the
 * complete deposit and passes it on as route params, which the review sends unchanged.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { FilledDeposit } from '@/features/deposits/depositForm';
import { useMakeDeposit } from '@/features/deposits/receipt/useMakeDeposit';
import { createIdempotencyKey } from '@/library';
import { createPhoto, olderTransfers } from './flows';
import { storm } from './storm';

storm('deposits', {
  ...olderTransfers,
  toldBy: 'photograph',
  paths: ['deposits/'],
  formRoute: 'AnyDeposit',
  reviewRoute: 'RDCReceipt',
  useFillIn() {
    const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
    return (payment) => {
      const photograph = createPhoto(payment);
      const form = { accountId: payment.from, amount: payment.amount, front: photograph, back: photograph };
      // The key is created once per filled-in form, so pressing again on the same review passes
      // the same key to `send`.
      navigate('RDCReceipt', { ...form, displayAccount: '', warnings: [], idempotencyKey: createIdempotencyKey() });
    };
  },
  Review({ params, onDraw }) {
    const { send, status } = useMakeDeposit();
    // `send` can resolve to nothing, and then there is no result to tell.
    const press = async () => (await send(params as FilledDeposit))?.tell();
    useEffect(() => onDraw({ press, isBusy: status === 'loading' }));
    return null;
  },
});
