/*
 * Sends photographed bills through `useBillshark` without drawing anything. The form step only
 * navigates, with the payment as route parameters. `Review` turns these into a photo and form
 * data, links the card once it is valid, and hands a press function, a busy flag and a result word
 * to `onDraw`.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useBillshark } from '@/features/partners/billNegotiation/useBillshark';
import { createPhoto, olderTransfers, type Payment, type Review } from './flows';
import { storm } from './storm';

const PROVIDER = { provider_id: 'lakecable', provider_name: 'Lake Cable' };
const CARD = { number: '4242424242424242', expiry: '0935', cvc: '123' };

storm('bills for negotiation', {
  ...olderTransfers,
  toldBy: 'photograph',
  besides: /card|was not sent/,
  paths: ['billshark/bills/'],
  formRoute: 'Billshark',
  reviewRoute: 'BillsharkForm',
  useFillIn() {
    const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
    return (payment) => navigate('BillsharkForm', payment);
  },
  Review({ params, onDraw }) {
    const payment = params as Payment;
    const { view, card, cardLink, formError, progress, change, changeCard, link, submit } = useBillshark();
    const [isRefused, setIsRefused] = useState(false);

    // Runs again when the route parameters change, so a retry with a different amount replaces the
    // photo and `accountPin`.
    useEffect(() => {
      const files = [{ uri: `data:image/jpeg;base64,${createPhoto(payment)}` }];
      const form = { dateOfBirth: new Date(1990, 0, 31), tinLastFour: '0131', accountPin: String(payment.amount) };
      change({ provider: PROVIDER, files, form });
      changeCard(CARD);
    }, [payment]);
    const isFilledIn = card.valid && cardLink !== 'linked';
    // Depends on the boolean alone, so `link` runs when the card becomes ready and not on every
    // render.
    useEffect(() => {
      if (isFilledIn) {
        link();
      }
    }, [isFilledIn]);

    // Like the real button, ignores presses during a request.
    const isPressed = useRef(false);
    const press = () => {
      // Two presses can arrive without a render in between. The ref changes at once, so the second
      // one stops here, whereas state would still hold its old value.
      if (isPressed.current) {
        return;
      }
      isPressed.current = true;
      setIsRefused(false);
      submit()
        .catch(() => setIsRefused(true))
        .finally(() => {
          isPressed.current = false;
        });
    };
    const word = (): Review['word'] => {
      if (view === 'PROCESS_AND_CONFIRM') {
        return 'sent';
      }
      // If the storage is full, this attempt fails before it sends the bill. An earlier attempt may have succeeded.
      const isOpen = /may already have|from an earlier try|no storage space/.test(formError ?? '');
      // A refusal that mentions "no storage space" gives "may be posted", which leaves the payment
      // in doubt. Without a refusal there is no word yet, so the member keeps listening.
      return isRefused ? (isOpen ? 'may be posted' : 'failed') : undefined;
    };
    const isBusy = cardLink !== 'linked' || progress !== undefined;
    // Has no dependency list, because the phone discards its copy at each press and needs a new
    // one from a later render.
    useEffect(() => onDraw({ press, isBusy, word: word() }));
    return null;
  },
});
