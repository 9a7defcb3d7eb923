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

/** Finds out the outcome of a write from the server's latest data, which is stored if the write wasn't executed. */
interface StoredInquiry<Arguments extends unknown[], Data, Known, Content> {
  action: (sent: NoInfer<Arguments>) => Action;
  store: (known: Known, sent: NoInfer<Arguments>) => StoreAction & { payload: Content };
  /**
   * Throws if the response to the write lacks the expected data. Not needed if the response is stored, because the
   * slice validates it.
   */
  checkReply?(reply: NoInfer<Data>): void;
  /**
   * Returns the response that the write would have had, or `true` if no caller reads it. Returns a falsy value if the
   * server hasn't executed the write, and throws if that is uncertain.
   *
   * `content` is the payload of the store action, and `payload` what was sent, including changes by `readFirst`. To
   * compare with the previous data, use values selected by the hook: the store may already contain the new data.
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

/** A predefined request, with the messages and callbacks for each call of `send`. */
interface StoredRequest<Arguments extends unknown[], Data, Known, Content> extends RunProps<Data>, RequestHookOptions {
  action: (...given: Arguments) => Action;
  /** Returns the store action that saves the response. The slice validates it. `sent` has the arguments of `action`. */
  store?: (data: Data, sent: NoInfer<Arguments>) => StoreAction;
  /** Finds out the outcome of a write after its response was lost. */
  whenInDoubt?: StoredInquiry<Arguments, Data, Known, Content>;
  /** True if the caller's messages and callbacks replace the ones defined here. `onData` is never replaced. */
  isReplaceable?: boolean;
}

/** Prevents optional arguments of `action`, because `send` expects the callbacks after the last argument. */
type WithoutOptional<Arguments extends unknown[]> = Arguments extends Required<Arguments> ? unknown : never;

/**
 * Sends a request and stores the response:
 *
 *     export const useFetchCard = () => useStoredRequest({ action: API.fetch, store: cardActions.update });
 *
 *     const { send, loading } = useFetchCard();
 *     send(cardId, { onSuccess: showCard });
 *
 * `send` takes the arguments of the action, and then the caller's messages and callbacks. These callbacks run after the
 * ones defined here, when the response has been stored. `sendAsync` also returns a promise, which rejects on failure.
 * Both functions are stable.
 *
 * Define `whenInDoubt` for a write. Otherwise, it is reported as failed if its response is lost.
 *
 * Requests that move money throw an error. Use `usePaymentRequest` instead.
 */
export function useStoredRequest<Arguments extends unknown[], Data = unknown, Known = unknown, Content = unknown>(
  request: StoredRequest<Arguments, Data, Known, Content> & WithoutOptional<Arguments>,
) {
  const dispatch = useAppDispatch();
  const { send: sendRequest, ...state } = useRequestWithFeedback({ whileBusy: request.whileBusy });
  const latest = useReferenceTo<StoredRequest<Arguments, Data, Known, Content>>(request);
  // The last write with an unknown outcome. If it is sent again, its previous outcome is checked first.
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
        throw new Error(`"${described.url}" moves money. Send it with usePaymentRequest, which prevents duplicates.`);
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
          // Without a payload, a second POST request isn't a retry: it may refer to something else, such as another
          // account.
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
