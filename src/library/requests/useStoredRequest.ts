import { useCallback } from 'react';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import type { Action } from './action';
import { combineRunProps, type RunProps } from './sendOptions';
import { useAppDispatch } from './useAppDispatch';
import { type RequestHookOptions, useRequestWithFeedback } from './useRequestWithFeedback';

type StoreAction = Parameters<ReturnType<typeof useAppDispatch>>[0];

/** A request as data, with the texts and callbacks that belong to each of its sends. */
interface StoredRequest<Arguments extends unknown[], Data> extends RunProps<Data>, RequestHookOptions {
  action: (...given: Arguments) => Action;
  /** The store action that takes the reply. Its slice checks what arrived. It is also given the arguments of the action. */
  store?: (data: Data, sent: NoInfer<Arguments>) => StoreAction;
  /** A caller's texts, and callbacks other than `onData`, take the place of those given here. */
  isReplaceable?: boolean;
}

/** A caller's callbacks are found behind the arguments of the action, so none of those may be left out. */
type WithoutOptional<Arguments extends unknown[]> = Arguments extends Required<Arguments> ? unknown : never;

/**
 * Sends a request and stores what it brings:
 *
 *     export const useFetchCard = () => useStoredRequest({ action: API.fetch, store: cardActions.update });
 *
 *     const { send, loading } = useFetchCard();
 *     send(cardId, { onSuccess: showCard });
 *
 * `send` takes the arguments of the action, and then the caller's own texts and callbacks. Those callbacks run after the
 * ones given here, and the reply is stored whatever they do. `sendAsync` does the same and gives the promise of
 * `useRequestWithFeedback`, which rejects when the request fails. Both keep their identity.
 *
 * What moves money is refused: `usePaymentRequest` sends that.
 */
export function useStoredRequest<Arguments extends unknown[], Data = unknown>(
  request: StoredRequest<Arguments, Data> & WithoutOptional<Arguments>,
) {
  const dispatch = useAppDispatch();
  const { send: sendRequest, ...state } = useRequestWithFeedback({ whileBusy: request.whileBusy });
  const latest = useReferenceTo<StoredRequest<Arguments, Data>>(request);
  const sendAsync = useCallback(
    (...given: [...Arguments, callbacks?: RunProps<Data>]): Promise<Data | undefined> => {
      const { action, store, isReplaceable, whileBusy: _whileBusy, ...own } = latest.current;
      const sent = given.slice(0, action.length) as Arguments;
      const callbacks = given[action.length] as RunProps<Data> | undefined;
      const onData = (data: Data) => {
        if (store) {
          dispatch(store(data, sent));
        }
        own.onData?.(data);
      };
      const described = action(...sent);
      if (described.options?.idempotencyKey) {
        throw new Error(`"${described.url}" moves money. Send it with usePaymentRequest, which books nothing twice.`);
      }
      const options = { ...own, action: described, onData };
      if (!callbacks) {
        return sendRequest(options);
      }
      const combined = combineRunProps(options, callbacks);
      return sendRequest(isReplaceable ? { ...options, ...callbacks, onData: combined.onData } : combined);
    },
    [dispatch, latest, sendRequest],
  );
  const send = useCallback(
    (...given: Parameters<typeof sendAsync>): void => {
      sendAsync(...given);
    },
    [sendAsync],
  );
  return useObjectMemo({ ...state, send, sendAsync });
}
