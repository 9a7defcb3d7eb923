import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import {
  actions,
  type StateWithUnansweredPayments,
  selectUnansweredKey,
} from '../../entities/transfers/unansweredPayments';
import { useObjectMemo } from '../../memo/useObjectMemo';
import type { Action } from '../../requests/action';
import { createIdempotencyKey } from '../../requests/idempotency';
import type { SendOptions } from '../../requests/sendOptions';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { isRefused } from './paymentFailures';

/** What is asked for. The warnings that a member accepted are no part of it: a second try may meet others, or none. */
function describe({ url, options }: Action): string {
  return JSON.stringify([options?.method, url, options?.payload], (name, value) =>
    name === 'ignore_warnings' ? undefined : value,
  );
}

/**
 * Sends what moves money, so that nothing is booked twice. A second press sends nothing while the first is under way. The
 * same payment keeps its idempotency key until the bank has answered, also on another screen and after a new start of the
 * application; every other payment gets a key that was never used.
 *
 * `send` gives nothing when it sent nothing, and otherwise a promise that settles when all callbacks have run.
 */
export function usePaymentRequest() {
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  const store = useStore<StateWithUnansweredPayments>();
  // The request's own state is that of the last drawing, which two quick presses share.
  const isSending = useRef(false);
  const usedKeys = useRef(new Set<string>());

  /** Gives the action the key under which the bank books it once. One that came without a key stays without. */
  const prepare = useCallback(
    (action: Action, request: string): Action => {
      const givenKey = action.options?.idempotencyKey;
      if (!givenKey) {
        return action;
      }
      const freshKey = usedKeys.current.has(givenKey) ? createIdempotencyKey() : givenKey;
      const idempotencyKey = selectUnansweredKey(store.getState(), request) ?? freshKey;
      usedKeys.current.add(givenKey);
      store.dispatch(actions.send(request, idempotencyKey));
      return { ...action, options: { ...action.options, idempotencyKey } };
    },
    [store],
  );

  const send = useCallback(
    <Data>(options: SendOptions<Data>): Promise<void> | undefined => {
      if (isSending.current) {
        return undefined;
      }
      isSending.current = true;
      const request = describe(options.action);
      const settle = () => store.dispatch(actions.answer(request));
      const finish = () => {
        isSending.current = false;
      };
      return sendRequest<Data>({
        ...options,
        action: prepare(options.action, request),
        onData(data) {
          settle();
          options.onData?.(data);
        },
        onError(error, setErrorMessage) {
          if (isRefused(error)) {
            settle();
          }
          options.onError?.(error, setErrorMessage);
        },
      }).then(finish, finish);
    },
    [sendRequest, store, prepare],
  );
  return useObjectMemo({ send, loading, status });
}
