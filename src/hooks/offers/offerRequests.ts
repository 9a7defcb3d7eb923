/*
 * Loads the list at `offers/` and hands the reply to `receiveOffers`, which puts it in the store.
 */
import { type Action, useStoredRequest } from '@/library';
import { receiveOffers } from '@/store/older/actionCreators';

const fetchOffers = (): Action => ({ url: 'offers/' });

export function useFetchOffers() {
  return useStoredRequest({ action: fetchOffers, store: receiveOffers });
}
