/*
 * Runs the storm with wires to one fixed recipient. The values go to `reviewWire` in a single
 * call, and the steps that aren't defined here come from `reviewedPayments`.
 */
import { useReviewWire } from '@/features/wires/source/useReviewWire';
import { reviewedPayments } from './flows';
import { storm } from './storm';

const RECIPIENT = {
  name: 'Otter Creek Boats',
  streetAddress: '2 Pier Road',
  city: 'Maple River',
  state: 'VT',
  zipCode: '05401',
  country: 'US',
  accountNumber: '30770014',
  routingNumber: '011600062',
};

const SHOWN = { displayAccount: '', displayAddress: '', displayAccountNumber: '', displayRoutingNumber: '' };

storm('wires', {
  ...reviewedPayments,
  paths: ['wires'],
  useFillIn() {
    const reviewWire = useReviewWire();
    // Only the account, amount and memo differ between two wires.
    return ({ from, amount, memo }) =>
      reviewWire({ ...RECIPIENT, ...SHOWN, accountId: from, amount, memo, wireReason: 'Goods' });
  },
});
