import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { sha256Base64 } from '@/platform/digests';
import {
  actions,
  type StateWithUnansweredPayments,
  selectUnanswered,
} from '../../entities/transfers/unansweredPayments';
import { selectUser } from '../../entities/user/selectors';
import { useObjectMemo } from '../../memo/useObjectMemo';
import type { Action } from '../../requests/action';
import { isRecord } from '../../requests/createRecordReader';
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
 * same payment keeps its idempotency key until the member knows the bank's answer, also on another screen and after a new
 * start of the application; every other payment gets a key that was never used.
 *
 * Whoever tells the member that the money was sent calls `acknowledge` with it: from then on the same is another payment.
 * An application that ends before it leaves a member who will try again.
 *
 * `send` gives nothing when it sent nothing, and otherwise a promise that settles when all callbacks have run.
 */
export function usePaymentRequest() {
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  const store = useStore<StateWithUnansweredPayments & Parameters<typeof selectUser>[0]>();
  // The request's own state is that of the last drawing, which two quick presses share.
  const isSending = useRef(false);
  const usedKeys = useRef(new Set<string>());
  const settleBooked = useRef<() => void>(undefined);

  /**
   * Gives the action the key under which the bank books it once. One that came without a key stays without. What got no
   * answer goes out as it went before, with the warnings that were accepted: the bank knows it by its key and its words.
   */
  const prepare = useCallback(
    (action: Action, request: string): Action => {
      const givenKey = action.options?.idempotencyKey;
      if (!givenKey) {
        return action;
      }
      const freshKey = usedKeys.current.has(givenKey) ? createIdempotencyKey() : givenKey;
      const { payload } = action.options ?? {};
      const given = isRecord(payload) ? payload.ignore_warnings : undefined;
      const { idempotencyKey, acceptedWarnings = given } = selectUnanswered(store.getState(), request) ?? {
        idempotencyKey: freshKey,
      };
      usedKeys.current.add(givenKey);
      store.dispatch(actions.send(request, idempotencyKey, acceptedWarnings));
      const repeated = acceptedWarnings ? { ...Object(payload), ignore_warnings: acceptedWarnings } : payload;
      return { ...action, options: { ...action.options, payload: repeated, idempotencyKey } };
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
      const isRepeated = selectUnanswered(store.getState(), request) !== undefined;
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
          settleBooked.current = settle;
          options.onData?.(data);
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
  const acknowledge = useCallback(() => {
    settleBooked.current?.();
    settleBooked.current = undefined;
  }, []);
  return useObjectMemo({ send, acknowledge, loading, status });
}
