import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { sha256Base64 } from '@/platform/digests';
import {
  actions,
  type StateWithUnansweredPayments,
  selectUnansweredKey,
} from '../../entities/transfers/unansweredPayments';
import { selectUser } from '../../entities/user/selectors';
import { useObjectMemo } from '../../memo/useObjectMemo';
import type { Action } from '../../requests/action';
import { createIdempotencyKey } from '../../requests/idempotency';
import type { SendOptions } from '../../requests/sendOptions';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { createUnknownOutcome, isTurnedAway, readPaymentFailure } from './paymentFailures';

/**
 * Stands for what is asked for, and by whom. It outlives the session and tells nothing of either. The warnings that a member
 * accepted are no part of it: a second try may meet others, or none.
 */
function identify({ url, options }: Action, userId?: string): string {
  const skipWarnings = (name: string, value: unknown) => (name === 'ignore_warnings' ? undefined : value);
  return sha256Base64(JSON.stringify([userId, options?.method, url, options?.payload], skipWarnings));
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
  const store = useStore<StateWithUnansweredPayments & Parameters<typeof selectUser>[0]>();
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
      const request = identify(options.action, selectUser(store.getState())?.id);
      const isRepeated = selectUnansweredKey(store.getState(), request) !== undefined;
      let isAccepted = false;
      let judged: Promise<unknown> | undefined;
      const settle = () => store.dispatch(actions.answer(request));
      const judge = () => judged;
      const finish = () => {
        isSending.current = false;
      };
      return sendRequest<Data>({
        ...options,
        action: prepare(options.action, request),
        onData(data) {
          isAccepted = true;
          options.onData?.(data);
          settle();
        },
        onError(error, setErrorMessage) {
          // A reply that nobody can use is no refusal, nor is one to this attempt alone.
          const isUnknown = isAccepted || (isRepeated && isTurnedAway(error));
          const failure = isUnknown ? createUnknownOutcome(error) : error;
          judged = readPaymentFailure(failure).then(({ mayBePosted }) => mayBePosted || settle());
          options.onError?.(failure, setErrorMessage);
        },
      })
        .then(judge, judge)
        .then(finish, finish);
    },
    [sendRequest, store, prepare],
  );
  return useObjectMemo({ send, loading, status });
}
