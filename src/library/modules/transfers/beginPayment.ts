import type { UnknownAction } from '@reduxjs/toolkit';
import { sha256Base64 } from '@/platform/digests';
import {
  actions,
  type StateWithUnansweredPayments,
  selectUnanswered,
} from '../../entities/transfers/unansweredPayments';
import { selectUser } from '../../entities/user/selectors';
import type { Action } from '../../requests/action';
import { isRecord } from '../../requests/createRecordReader';
import { createIdempotencyKey } from '../../requests/idempotency';
import { isTurnedAway, type PaymentFailure, readPaymentFailure } from './paymentEndings';

export interface PaymentStore {
  getState(): StateWithUnansweredPayments & Parameters<typeof selectUser>[0];
  dispatch(action: UnknownAction): unknown;
}

/**
 * Stands for what is asked for, and by whom. It outlives the session and tells nothing of either. The warnings that a member
 * accepted are no part of it: a second try may meet others, or none.
 */
function identify({ url, options, reviewed }: Action, userId?: string): string {
  const skipWarnings = (name: string, value: unknown) => (name === 'ignore_warnings' ? undefined : value);
  const asked = reviewed ?? [options?.method, url, options?.payload];
  return sha256Base64(JSON.stringify([userId, asked], skipWarnings));
}

/** One that was sent belongs to that payment for good. */
const usedKeys = new Set<string>();

function chooseKey(given?: string): string {
  const key = given && !usedKeys.has(given) ? given : createIdempotencyKey();
  usedKeys.add(key);
  return key;
}

/**
 * Writes a payment down before it leaves, and gives it the key under which the bank books it once. What got no answer goes
 * out as it went before, with the warnings that were accepted: the bank knows it by its key and its words.
 */
export function beginPayment({ getState, dispatch }: PaymentStore, action: Action) {
  const request = identify(action, selectUser(getState())?.id);
  const earlier = selectUnanswered(getState(), request);
  const { payload } = action.options ?? {};
  const given = isRecord(payload) ? payload.ignore_warnings : undefined;
  const idempotencyKey = earlier?.idempotencyKey ?? chooseKey(action.options?.idempotencyKey);
  const acceptedWarnings = earlier?.acceptedWarnings ?? given;
  dispatch(actions.send(request, idempotencyKey, acceptedWarnings));

  /** From now on the same is another payment. */
  const settle = () => {
    if (selectUnanswered(getState(), request)?.idempotencyKey === idempotencyKey) {
      dispatch(actions.answer(request));
    }
  };
  const repeated = acceptedWarnings ? { ...Object(payload), ignore_warnings: acceptedWarnings } : payload;
  return {
    action: { ...action, options: { ...action.options, payload: repeated, idempotencyKey } },
    settle,
    /** Says what became of the payment, and settles it if the bank has judged it. Never rejects. */
    async readFailure(error: unknown, isAccepted = false): Promise<PaymentFailure> {
      const failure = await readPaymentFailure(error);
      // A reply that nobody can use is no refusal, nor is one to this attempt alone.
      if (isAccepted || (earlier && isTurnedAway(error))) {
        return { ...failure, outcome: 'unknown' };
      }
      if (failure.outcome !== 'unknown') {
        settle();
      }
      return failure;
    },
  };
}
