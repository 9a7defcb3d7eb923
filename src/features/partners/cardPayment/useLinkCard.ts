/*
 * Turns the form's texts into the fields of a token request, dispatches it and reads the resulting
 * id from the store, where it is kept by Stripe key.
 */
import { useStore } from 'react-redux';
import { stripeTokenIdByKey } from '@/store/older/selectors';
import type { RootState } from '@/store/reducers';
import { createStripeTokenIfNeeded } from '@/store/thunks/writes';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import type { CardTexts } from './cardForm';
import type { Stripe } from './Stripe';

/** Returns a function that exchanges a card for its Stripe token's id. Rejects while another card is being linked. */
export function useLinkCard(stripeClient: Stripe): (card: CardTexts) => Promise<string> {
  const { getState } = useStore<RootState>();
  const dispatch = useStoreDispatch();
  return async ({ number, expiry, cvc }) => {
    const stripeKey = stripeClient.stripePublicKey;
    // Expects a complete date: "04/27" gives the month "04" and the year "2027".
    const [expirationMonth = '', year] = expiry.split('/');
    const card = { number, expirationMonth, expirationYear: `20${year}`, cvc };
    await dispatch(createStripeTokenIfNeeded({ stripeClient, stripeKey, ...card }));
    // Reads the store after the request, because a value selected during rendering would predate
    // the token.
    const id = stripeTokenIdByKey(getState(), stripeKey);
    if (!id) {
      throw new Error('The card has no token.');
    }
    return id;
  };
}
