/*
 * Gives components the stored limits of a card and the requests that load or raise them. Replies
 * to both requests go to the store through `actions.upsertOne`, and `useCardLimits` reads them
 * from there. The update hook picks its toast texts for each call from the limits being raised,
 * and it describes a second request that reads the limits to tell whether an update took effect.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { type LibraryTranslations, useLibrary } from '../../provider/useLibrary';
import { assertHasAnyField } from '../../requests/assertHasAnyField';
import type { RunProps } from '../../requests/sendOptions';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API, type RaisedLimits } from './api';
import { selectCardLimitsByCardId } from './selectors';
import { actions, type CardLimitsRecord } from './slice';

type Callbacks = Pick<RunProps<CardLimitsRecord>, 'onData' | 'onSuccess'> & { onError?: (error?: unknown) => void };

interface NamedCard {
  id: string;
  name?: string | null;
  last_four_digits?: string;
}

export const useCardLimits = (cardId: string) => useSelector(selectCardLimitsByCardId(cardId));

/**
 * The limits in a reply carry no card id, so it is taken from the first argument of the request.
 * The update and its follow-up read share this function, and both therefore need the card id as
 * first argument.
 */
const storeLimits = (limits: CardLimitsRecord, [id]: [cardId: string, ...others: unknown[]]) =>
  actions.upsertOne({ id, limits });

/** Messages and callbacks passed to `send` replace those of the hook. */
export function useGetCardLimits({ cardId, ...callbacks }: Callbacks & { cardId: string }) {
  const error = useLibrary('translations').getString(
    'card-controls-toast-error-get-card-limits',
    null,
    'We could not open this feature. Please try again.',
  );
  return useStoredRequest({
    action: () => API.getCardLimits(cardId),
    store: (limits: CardLimitsRecord) => actions.upsertOne({ id: cardId, limits }),
    messaging: { toast: { error } },
    isReplaceable: true,
    ...callbacks,
  });
}

/** Returns the toast texts, which depend on the limits to be raised. */
function createUpdateMessages(
  { atmLimit, posLimit }: RaisedLimits,
  card: NamedCard,
  translations: LibraryTranslations,
) {
  // A card named "Debit" with the digits 1234 becomes "Debit *1234". Without a name, trimming
  // removes the leading space and leaves "*1234".
  const values = { cardName: `${card.name ?? ''} *${card.last_four_digits ?? ''}`.trim() };
  const translate = (id: string, english: string) => translations.getString(id, values, english);
  if (atmLimit && posLimit) {
    return {
      success: translate('card-controls-toast-success-update-card-limits', 'Limits increased.'),
      error: translate('card-controls-toast-error-update-card-limits', 'Limits could not be increased.'),
    };
  }
  if (atmLimit) {
    return {
      success: translate('card-controls-toast-success-update-atm-limit', 'ATM withdrawal limit increased.'),
      error: translate('card-controls-toast-error-update-atm-limit', 'ATM withdrawal limit could not be increased.'),
    };
  }
  // Reached with only `posLimit` set, because `send` doesn't ask for messages when both limits are
  // missing.
  return {
    success: translate('card-controls-toast-success-update-pos-limit', 'Spending limit increased.'),
    error: translate('card-controls-toast-error-update-pos-limit', 'Spending limit could not be increased.'),
  };
}

/** Without a new limit, `send` only calls `onError`. */
export function useUpdateCardLimits({ card, onError, ...callbacks }: Callbacks & { card: NamedCard }) {
  // `send` reads these values when it is called, so they needn't be among its dependencies, and a
  // new card object or callback on each render doesn't give callers a new `send`.
  const latest = useReferenceTo({ card, onError, translations: useLibrary('translations') });
  const { send: sendRequest, loading } = useStoredRequest({
    action: (cardId: string, limits: RaisedLimits) => API.updateCardLimits(cardId, limits),
    store: storeLimits,
    whenInDoubt: {
      action: ([id]) => API.getCardLimits(id),
      store: storeLimits,
      // Both fields are optional in the record, so a reply with neither would pass the reader and
      // say nothing about the update.
      checkReply: ({ atm_limit, pos_limit }) => assertHasAnyField(atm_limit, pos_limit),
      // A limit that wasn't sent is compared with itself and so can't fail. With `{ atmLimit:
      // 50000 }` the stored `atm_limit` must be 50000, while `pos_limit` may have any value. The
      // result is the limits if all sent values match, otherwise false.
      findReply: ({ limits }, [_cardId, { atmLimit, posLimit }]) =>
        (atmLimit || limits.atm_limit) === limits.atm_limit &&
        (posLimit || limits.pos_limit) === limits.pos_limit &&
        limits,
    },
    onError,
    isReplaceable: true,
    ...callbacks,
  });
  const send = useCallback(
    (limits: RaisedLimits, overrides?: RunProps<CardLimitsRecord>) => {
      const { card, onError, translations } = latest.current;
      if (limits.atmLimit || limits.posLimit) {
        const messaging = { toast: createUpdateMessages(limits, card, translations) };
        // The overrides are spread last, so a `messaging` among them replaces the whole object,
        // including both toasts created here.
        sendRequest(card.id, limits, { messaging, ...overrides });
      } else {
        // Nothing is sent here, so no request would report the failure. The callback gets no error
        // object.
        onError?.();
      }
    },
    [sendRequest, latest],
  );
  return useObjectMemo({ send, loading });
}
