/*
 * Loads the recurring payments of a card into the store and reads them by card or by payment. The
 * request hook only writes to the store, and the other hooks only read from it, so a component
 * sees payments that another one has loaded.
 */
import { useSelector } from 'react-redux';
import type { Action } from '../../requests/action';
import { URLS } from '../../requests/undocumentedAddresses';
import { useStoredRequest } from '../../requests/useStoredRequest';
import {
  actions,
  type CardSubscriptions,
  type RecurringTransaction,
  type reducers,
  subscriptionsAdapter,
} from './slice';

interface StateWithSubscriptions {
  subscriptions: ReturnType<typeof reducers.subscriptions>;
}

const { selectAll, selectById } = subscriptionsAdapter.getSelectors(
  (state: StateWithSubscriptions) => state.subscriptions,
);

/** Returns undefined until the card's recurring payments have been loaded. */
export function useSubscriptionsForCard(cardId: string): CardSubscriptions | undefined {
  return useSelector((state: StateWithSubscriptions) => selectById(state, cardId));
}

/**
 * Contains only cards whose payments have been stored, so it is empty at first.
 */
export function useAllCardSubscriptions(): CardSubscriptions[] {
  return useSelector(selectAll);
}

export function useSubscriptionByUuid(cardId: string, paymentId: string): RecurringTransaction | undefined {
  // Searches the transactions of all months as one list. The result is undefined both before the
  // card is loaded and if no payment has this id.
  const payments = useSubscriptionsForCard(cardId)?.data.flatMap(({ transactions }) => transactions);
  return payments?.find(({ id }) => id === paymentId);
}

/** Loads the recurring payments of a card. */
export function useSubscriptionRequests() {
  return useStoredRequest({
    action: (cardId: string): Action => ({ url: URLS.cardSubscriptions(cardId), options: { method: 'GET' } }),
    // The reply holds only `data`, so the card's id is taken from the request's arguments.
    store: ({ data }: Pick<CardSubscriptions, 'data'>, [card_id]) => actions.setOne({ card_id, data }),
  });
}
