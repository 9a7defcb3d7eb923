import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  assertHasAnyField,
  ReauthenticationError,
  useObjectMemo,
  useParsedErrorToastCallback,
  useStoredRequest,
} from '@/library';
import { actions, type CardRecord, selectCards } from '@/store/slices/cardControls';
import { useNavigate } from '../navigation/useNavigate';
import { useToasts } from '../useToasts';

/** Older API versions return cards in another format. */
const VERSION = { 'API-Version': '0017' };

export type ReplacementReason = 'lost' | 'stolen' | 'damaged' | 'never-received';

function post(url: string, payload: object = {}): Action {
  return { url, options: { method: 'POST', payload, customHeaders: VERSION } };
}

/** The server has no separate reason for a card that never arrived: it counts as lost. */
const toState = (reason: ReplacementReason) => (reason === 'never-received' ? 'lost' : reason);

const API = {
  list: (): Action => ({ url: 'cards/', options: { customHeaders: VERSION } }),
  lock: (cardId: string) => post(`cards/${cardId}/lock/`),
  unlock: (cardId: string) => post(`cards/${cardId}/unlock/`),
  replace: (cardId: string, reason: ReplacementReason) =>
    post(`cards/${cardId}/replace_card/`, { reason: toState(reason) }),
};

const CARDS = {
  action: API.list,
  store: ({ results }: { results: CardRecord[] }) => actions.receive(results),
};

export function useRequestCards() {
  return useStoredRequest(CARDS);
}

/**
 * Returns an `onError` callback for card requests, which shows an error toast. The toast can be closed with `toastId`.
 */
export function useCardRequestOnError(afterToast?: () => void, toastId?: string) {
  const { t } = useL10n();
  const fallback = t('toast-cards-error-update', 'There was a problem updating your card.');
  return useParsedErrorToastCallback(fallback, afterToast, toastId);
}

const LOCK_TOAST = 'card lock';

/** `send` locks or unlocks the card. `isLocked` is optimistic: it changes before the response. */
export function useLockCard(cardId: string, state: CardRecord['state']) {
  const isStoredLocked = state === 'locked';
  const { closeToast } = useToasts();
  // Requested lock state by card id, because the member can lock several cards before the first response.
  const [wanted, setWanted] = useState<Record<string, boolean>>({});
  const tellError = useCardRequestOnError(undefined, LOCK_TOAST);
  const { sendAsync: sendRequest } = useStoredRequest({
    action: isStoredLocked ? API.unlock : API.lock,
    store: actions.update,
    whenInDoubt: {
      ...CARDS,
      checkReply: (card) => assertHasAnyField(actions.update(card).payload.state),
      findReply: (cards, [id]) => cards.find((card) => card.id === id && (card.state === 'locked') !== isStoredLocked),
    },
    onError: tellError,
    whileBusy: 'sendBeside',
  });
  // Id of the card in the error toast. A successful request for another card doesn't close the toast.
  const refusedId = useRef<string>(undefined);
  const send = useCallback(() => {
    setWanted((others) => ({ ...others, [cardId]: !isStoredLocked }));
    sendRequest(cardId)
      .then(
        () => refusedId.current === cardId && closeToast(LOCK_TOAST),
        () => {
          refusedId.current = cardId;
        },
      )
      // Removes the optimistic state. The store contains the card's actual state by now.
      .finally(() => setWanted(({ [cardId]: _ended, ...others }) => others));
  }, [sendRequest, cardId, isStoredLocked, closeToast]);
  return useObjectMemo({ send, loading: cardId in wanted, isLocked: wanted[cardId] ?? isStoredLocked });
}

const ORDER_TOAST = 'card order';

/**
 * Orders a replacement card and then closes both screens of the order. They stay open if the re-authentication fails.
 */
export function useReplaceCard(cardId: string, reason: ReplacementReason) {
  const { t } = useL10n();
  const { pop } = useNavigate();
  const { isFocused } = useNavigation();
  const known = useSelector(selectCards);
  const { send: reload, loading: isReloading } = useRequestCards();
  const { closeToast } = useToasts();
  const tellError = useCardRequestOnError(undefined, ORDER_TOAST);
  const leave = () => {
    // The member may have left the screen before the response.
    if (isFocused()) {
      pop(2);
    }
  };
  const { send: sendRequest, loading } = useStoredRequest({
    action: API.replace,
    whenInDoubt: {
      ...CARDS,
      findReply(cards, [id, reason]) {
        const card = cards.find((each) => each.id === id);
        if (!card) {
          // If the old card is no longer listed, a new card in the list shows that the order was successful.
          return cards.some((each) => !known[each.id]);
        }
        // The order was successful if the old card's state has changed to "shipped" or to the reason of the order.
        return card.state !== known[id]?.state && ['shipped', toState(reason)].includes(card.state ?? '');
      },
    },
    messaging: { toast: { success: t('toast-cards-success-update', 'Card ordered.') } },
    onSuccess: () => {
      closeToast(ORDER_TOAST);
      reload();
      leave();
    },
    onError: (error) => {
      tellError(error);
      if (!(error instanceof ReauthenticationError)) {
        leave();
      }
    },
  });
  const send = useCallback(() => sendRequest(cardId, reason), [sendRequest, cardId, reason]);
  return useObjectMemo({ send, loading: loading || isReloading });
}
