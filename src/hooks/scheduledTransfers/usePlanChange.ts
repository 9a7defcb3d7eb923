import { useCallback, useRef } from 'react';
import {
  type Action,
  findFailedReply,
  modules,
  useObjectMemo,
  useReferenceTo,
  useRequestWithFeedback,
} from '@/library';
import { useToasts } from '../useToasts';

/** What is still to happen. */
export interface Plan {
  id: string;
  /** Whatever is different once it has happened, or once another device has changed it. */
  terms: readonly unknown[];
}

/** How the plans of one kind are read, and what the member is told of them. */
interface PlanKind<List> {
  read: Action;
  /** Takes the reply in, and gives what is still to happen. */
  toPlans(reply: List): Plan[];
  texts: {
    success: string;
    error: string;
    /** Without an answer. */
    unknown: string;
    /** It isn't what the member saw. */
    changed: string;
    /** There is nothing left that could be changed. */
    over: string;
  };
}

export interface PlanCallbacks {
  /** It was done as asked, or there is nothing left to do. */
  onSuccess?(reply?: unknown): void;
  onError?(): void;
  /** In place of `onError` when the plan isn't what the member saw. They have been told so. */
  onChanged?(): void;
  onFinally?(): void;
}

/** A term that is missing and one that is null are the same. */
function isSame(one: Plan, other: Plan): boolean {
  return JSON.stringify(one.terms) === JSON.stringify(other.terms);
}

type Answer = { data: unknown } | { error: unknown };

/** Gives nothing when the session has ended meanwhile. */
function ask(
  send: ReturnType<typeof useRequestWithFeedback>['send'],
  action: Action,
  beforeRetry?: () => Promise<void>,
): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let answer: Answer | undefined;
    const keep = (arrived: Answer) => {
      answer = arrived;
    };
    send({
      action,
      beforeRetry,
      onData: (data) => keep({ data }),
      onError: (error) => keep({ error }),
      onFinally: () => resolve(answer),
    });
  });
}

const NOT_FOUND = 404;

/** Whoever waits longer for an answer that never comes can't tell whether the plan was deleted or has been made. */
const SURE_MS = 60_000;

/**
 * Gives the function that changes or deletes what is planned, as the member has seen it. Whoever changed a plan whose money
 * has just left would pay once more, and would write over what another device has made of it. So the plans are read anew
 * before, and again when there was no answer.
 */
export function usePlanChange<List>(kind: PlanKind<List>) {
  const { throwToast } = useToasts();
  const { send: sendRead, loading: isReading } = useRequestWithFeedback();
  const { send: sendChange, loading: isChanging } = useRequestWithFeedback();
  const latest = useReferenceTo(kind);
  const isBusy = useRef(false);

  const run = useCallback(
    async (seen: Plan, action: Action, { onSuccess, onError, onChanged = onError }: PlanCallbacks) => {
      const { read, toPlans, texts } = latest.current;
      const isDeletion = action.options?.method === 'DELETE';
      /** The plan as the bank has it now, if it still has it. */
      const find = async (): Promise<{ plan?: Plan } | { error: unknown } | undefined> => {
        // Not what was sent ahead a moment ago.
        const answer = await ask(sendRead, { ...read, options: { ...read.options, disableCaching: true } });
        if (!answer || 'error' in answer) {
          return answer;
        }
        try {
          return { plan: toPlans(answer.data as List).find(({ id }) => id === seen.id) };
        } catch (error) {
          return { error };
        }
      };
      const fail = (kind: 'error' | 'info', message: string, standing = seen) => {
        throwToast({ kind, message });
        (isSame(standing, seen) ? onError : onChanged)?.();
      };
      const succeed = (reply?: unknown) => {
        throwToast({ kind: 'success', message: texts.success });
        onSuccess?.(reply);
      };
      // Nobody can say whether the money has left or another device has deleted it.
      const end = () => {
        throwToast({ kind: 'info', message: texts.over });
        onSuccess?.();
      };

      /** Whether the plan is still what the member has seen. If it isn't, they are told. */
      const check = async (): Promise<boolean> => {
        const found = await find();
        if (found && 'error' in found) {
          fail('error', texts.error);
        } else if (found && !found.plan) {
          end();
        } else if (found?.plan && !isSame(found.plan, seen)) {
          fail('info', texts.changed, found.plan);
        } else {
          return found !== undefined;
        }
        return false;
      };

      let isUnchanged = await check();
      if (!isUnchanged) {
        return;
      }
      const askedAt = Date.now();
      const answer = await ask(sendChange, action, async () => {
        // The member may have taken their time to confirm who they are.
        isUnchanged = await check();
        if (!isUnchanged) {
          throw new Error('The plan has changed.');
        }
      });
      if (!answer || !isUnchanged) {
        return;
      }
      if ('data' in answer) {
        return succeed(answer.data);
      }
      const { outcome, message } = await modules.transfers.readPaymentFailure(answer.error);
      // Whoever stands in front of the bank may say so too, so only the list tells whether it is gone.
      const isMissing = findFailedReply(answer.error)?.status === NOT_FOUND;
      if (outcome !== 'unknown' && !isMissing) {
        return fail('error', message || texts.error);
      }
      const left = await find();
      if (!left) {
        return;
      }
      if ('error' in left) {
        return fail('info', texts.unknown);
      }
      if (!left.plan) {
        return isDeletion && !isMissing && Date.now() - askedAt < SURE_MS ? succeed() : end();
      }
      return isMissing ? fail('error', texts.error, left.plan) : fail('info', texts.unknown, left.plan);
    },
    [latest, sendRead, sendChange, throwToast],
  );

  const change = useCallback(
    async (seen: Plan, action: Action, callbacks: PlanCallbacks = {}) => {
      if (isBusy.current) {
        return;
      }
      isBusy.current = true;
      await run(seen, action, callbacks).finally(() => {
        isBusy.current = false;
        callbacks.onFinally?.();
      });
    },
    [run],
  );
  return useObjectMemo({ change, loading: isReading || isChanging });
}
