import {
  type AccountRecord,
  type Action,
  accountsActions,
  accountsAPI,
  getErrorResponse,
  getServerErrorText,
  isOutcomeUnknown,
} from '@/library';
import { failCards, receiveCards, requestCards, toggleCard } from '../older/actionCreators';
import type { CardsReply, LegacyCard } from '../older/records';
import type { AppThunk } from '../setupStore';
import { actions as toastActions } from '../slices/toasts';
import { sendFetchError } from './sendFetchError';
import { SessionEndedError, sendSigned } from './sendSigned';

/** Returns the server's error message, which is one text or one text per field. */
function getErrorText(error: unknown, fallback: string): string {
  try {
    const { message } = JSON.parse(getErrorResponse(error)?.bodyString ?? '');
    const texts = Object.entries(message).map(([name, value]) => `${name}: ${value}`);
    return (typeof message === 'string' ? message : texts.join(' ')) || fallback;
  } catch {
    return fallback;
  }
}

/**
 * Adds an account to the favourites or removes it. `callback` receives the error if the request fails.
 * @deprecated Use `useUpdateAccount`.
 */
export function toggleFavorite(
  { id, favorited }: Pick<AccountRecord, 'id' | 'favorited'>,
  callback?: (error?: unknown) => void,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      const reply = await dispatch(
        sendSigned<{ account: AccountRecord }>(accountsAPI.updateOne(id, { favorited: !favorited })),
      );
      dispatch(accountsActions.update(reply));
    } catch (error) {
      callback?.(error);
      if (!(error instanceof SessionEndedError)) {
        const message = getErrorText(error, 'Error updating account.');
        dispatch(toastActions.throwToast({ kind: 'error', message }));
      }
      return;
    }
    callback?.();
  };
}

/**
 * Freezes or unfreezes a card of the older `cards` slice.
 * @deprecated Use `useLockCard`.
 */
export function toggleCardEnabled(
  { id, last_four_digits }: LegacyCard,
  enable: boolean,
): AppThunk<Promise<CardsReply>> {
  // The same id lets the success toast replace an earlier error toast.
  const uniqueId = `state of card ${id}`;
  const [target, other] = enable ? (['active', 'inactive'] as const) : (['inactive', 'active'] as const);
  return async (dispatch) => {
    const send = (action: Action) => dispatch(sendSigned<CardsReply>(action));
    /** After an unknown outcome, fetches the cards to check whether the bank has made the change. */
    const findOut = async (error: unknown) => {
      if (!isOutcomeUnknown(error)) {
        throw error;
      }
      const known = await send({ url: 'cards/' }).catch((cause) => {
        throw cause instanceof SessionEndedError ? cause : error;
      });
      if (!receiveCards(known).cards.some((card) => card.id === id && card.state === target)) {
        throw error;
      }
      return known;
    };
    try {
      const payload = { last_four_digits, state: target };
      const reply = await send({ url: `cards/${id}`, options: { method: 'PUT', payload } }).catch(findOut);
      dispatch(toggleCard(id, target));
      dispatch(requestCards());
      dispatch(receiveCards(reply));
      dispatch(toastActions.throwToast({ kind: 'success', message: enable ? 'Card active' : 'Card frozen', uniqueId }));
      return reply;
    } catch (error) {
      if (!(error instanceof SessionEndedError)) {
        dispatch(toggleCard(id, other));
        sendFetchError('store.cards', error);
        const message = await getServerErrorText(error, 'Could not update card.');
        dispatch(toastActions.throwToast({ kind: 'error', message, uniqueId }));
        dispatch(failCards());
      }
      throw error;
    }
  };
}
