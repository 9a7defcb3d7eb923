import isEqual from 'fast-deep-equal';
import { useCallback, useRef } from 'react';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import type { Action } from './action';
import { isOutcomeUnknown } from './ResponseError';
import { combineRunProps, type Inquiry, type RunProps } from './sendOptions';
import { useAppDispatch } from './useAppDispatch';
import { type RequestHookOptions, useRequestWithFeedback } from './useRequestWithFeedback';

type StoreAction = Parameters<ReturnType<typeof useAppDispatch>>[0];

/**
 * A request for what the server has, and how to find in that what became of a write. Unless the write was done, it is
 * stored: somebody else may have changed it.
 */
interface StoredInquiry<Arguments extends unknown[], Data, Known, Content> {
  action: (sent: NoInfer<Arguments>) => Action;
  store: (known: Known, sent: NoInfer<Arguments>) => StoreAction & { payload: Content };
  /** Throws when the write's own reply says too little. Needed where that isn't stored, which would check it. */
  checkReply?(reply: NoInfer<Data>): void;
  /**
   * Gives the reply that the write would have had, or nothing when the server hasn't done it. Where nobody reads the reply,
   * "true" will do. Throws when nobody can say. It is given what the store action holds, which has been checked, and the
   * payload as it left, which `readFirst` may have made anew. What was known before the write is what its hook has selected:
   * by the time of the answer the store may hold what the write has added.
   */
  findReply: (
    content: NoInfer<Content>,
    sent: NoInfer<Arguments>,
    payload: unknown,
  ) => NoInfer<Data> | false | undefined;
}

function createResultInquiry<Arguments extends unknown[], Data, Known, Content>(
  { action, store, findReply }: StoredInquiry<Arguments, Data, Known, Content>,
  sent: Arguments,
  dispatch: ReturnType<typeof useAppDispatch>,
): Inquiry<Data> {
  return {
    action: action(sent),
    findReply(known: Known, payload) {
      const stored = store(known, sent);
      let reply: Data | false | undefined;
      try {
        reply = findReply(stored.payload, sent, payload);
      } finally {
        if (!reply) {
          dispatch(stored);
        }
      }
      return reply;
    },
  };
}

/** A request as data, with the texts and callbacks that belong to each of its sends. */
interface StoredRequest<Arguments extends unknown[], Data, Known, Content> extends RunProps<Data>, RequestHookOptions {
  action: (...given: Arguments) => Action;
  /** The store action that takes the reply. Its slice checks what arrived. It is also given the arguments of the action. */
  store?: (data: Data, sent: NoInfer<Arguments>) => StoreAction;
  /** For a write, so that the member is told the truth when its answer gets lost. */
  whenInDoubt?: StoredInquiry<Arguments, Data, Known, Content>;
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
 * A write whose answer gets lost is told as failed, unless `whenInDoubt` says how to find out what became of it.
 *
 * What moves money is refused: `usePaymentRequest` sends that.
 */
export function useStoredRequest<Arguments extends unknown[], Data = unknown, Known = unknown, Content = unknown>(
  request: StoredRequest<Arguments, Data, Known, Content> & WithoutOptional<Arguments>,
) {
  const dispatch = useAppDispatch();
  const { send: sendRequest, ...state } = useRequestWithFeedback({ whileBusy: request.whileBusy });
  const latest = useReferenceTo<StoredRequest<Arguments, Data, Known, Content>>(request);
  // The last write of which nobody could say what became of it. Who sends the same again doesn't want it twice.
  const unsettled = useRef<{ action: Action; inquiry: Inquiry<Data> }>(undefined);
  const sendAsync = useCallback(
    (...given: [...Arguments, callbacks?: RunProps<Data>]): Promise<Data | undefined> => {
      const { action, store, whenInDoubt, isReplaceable, whileBusy: _whileBusy, ...own } = latest.current;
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
      const earlier = isEqual(unsettled.current?.action, described) ? unsettled.current?.inquiry : undefined;
      const inquiry =
        earlier ??
        (whenInDoubt && {
          ...createResultInquiry(whenInDoubt, sent, dispatch),
          checkReply: whenInDoubt.checkReply ?? ((data: Data) => store?.(data, sent)),
        });
      const options = { ...own, action: described, onData, whenInDoubt: inquiry, isTriedAgain: Boolean(earlier) };
      const combined = callbacks ? combineRunProps(options, callbacks) : options;
      const result = sendRequest(isReplaceable ? { ...options, ...callbacks, onData: combined.onData } : combined);
      result.then(
        () => {
          unsettled.current = undefined;
        },
        (error) => {
          const { method, payload } = described.options ?? {};
          // Without content it may be meant for something new each time, such as what was linked a moment ago.
          const isRepeated = method === 'POST' && Object.keys(Object(payload)).length > 0;
          unsettled.current =
            inquiry && isRepeated && isOutcomeUnknown(error) ? { action: described, inquiry } : undefined;
        },
      );
      return result;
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
