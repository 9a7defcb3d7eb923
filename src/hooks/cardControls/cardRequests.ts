import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  assertHasContent,
  ReauthenticationError,
  useObjectMemo,
  useParsedErrorToastCallback,
  useStoredRequest,
} from '@/library';
import { actions, type CardRecord, selectCards } from '@/store/slices/cardControls';
import { useNavigate } from '../navigation/useNavigate';
import { useToasts } from '../useToasts';

/** An older version answers with records of another shape. */
const VERSION = { 'API-Version': '0017' };

/** Why the member needs another card. */
export type ReplacementReason = 'lost' | 'stolen' | 'damaged' | 'never-received';

function post(url: string, payload: object = {}): Action {
  return { url, options: { method: 'POST', payload, customHeaders: VERSION } };
}

/** A card that never arrived is a lost one to the server. */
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

/** Loads the member's cards. */
export function useRequestCards() {
  return useStoredRequest(CARDS);
}

/** Makes the `onError` of whatever changes a card. Under the id its notice can be closed. */
export function useCardRequestOnError(afterToast?: () => void, toastId?: string) {
  const { t } = useL10n();
  const fallback = t('toast-cards-error-update', 'There was a problem updating your card.');
  return useParsedErrorToastCallback(fallback, afterToast, toastId);
}

const LOCK_TOAST = 'card lock';

/** Locks or unlocks a card that is stored in this state. `isLocked` shows the new one before the bank has answered. */
export function useLockCard(cardId: string, state: CardRecord['state']) {
  const isStoredLocked = state === 'locked';
  const { closeToast } = useToasts();
  // By card: the member may turn to another, and lock that too, before the bank has answered.
  const [wanted, setWanted] = useState<Record<string, boolean>>({});
  const tellError = useCardRequestOnError(undefined, LOCK_TOAST);
  const { sendAsync: sendRequest } = useStoredRequest({
    action: isStoredLocked ? API.unlock : API.lock,
    store: actions.update,
    whenInDoubt: {
      ...CARDS,
      checkReply: (card) => assertHasContent(actions.update(card).payload.state),
      findReply: (cards, [id]) => cards.find((card) => card.id === id && (card.state === 'locked') !== isStoredLocked),
    },
    onError: tellError,
    whileBusy: 'sendBeside',
  });
  // Which card the notice tells of. The success of another one leaves it open.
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
      // Whatever came of it, the stored state is the truth.
      .finally(() => setWanted(({ [cardId]: _ended, ...others }) => others));
  }, [sendRequest, cardId, isStoredLocked, closeToast]);
  return useObjectMemo({ send, loading: cardId in wanted, isLocked: wanted[cardId] ?? isStoredLocked });
}

const ORDER_TOAST = 'card order';

/** Orders another card and then leaves the two screens of the order, unless the member didn't say who they are. */
export function useReplaceCard(cardId: string, reason: ReplacementReason) {
  const { t } = useL10n();
  const { pop } = useNavigate();
  const { isFocused } = useNavigation();
  const known = useSelector(selectCards);
  const { send: reload, loading: isReloading } = useRequestCards();
  const { closeToast } = useToasts();
  const tellError = useCardRequestOnError(undefined, ORDER_TOAST);
  const leave = () => {
    // Who has gone back meanwhile stays where they are.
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
          // The new one may stand in its place.
          return cards.some((each) => !known[each.id]);
        }
        // What was so before tells nothing of this order, nor does a damaged card tell that a lost one was ordered anew.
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
