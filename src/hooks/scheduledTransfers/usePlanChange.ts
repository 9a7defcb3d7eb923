import { format } from 'date-fns/format';
import isEqual from 'fast-deep-equal';
import { useCallback, useRef } from 'react';
import {
  type Action,
  findFailedReply,
  formatUtils,
  parseErrorResponse,
  type RunProps,
  UnconfirmedIdentityError,
  useObjectMemo,
  useReferenceTo,
  useRequestWithFeedback,
} from '@/library';
import { useToasts } from '../useToasts';

/** What is still to happen, by what changes once it has happened. */
export interface Plan {
  id: string;
  /** Its next day, or the moment at which that begins at the bank. */
  next?: string | null;
  state?: string | null;
  /** What else a change would write over, if another device has changed it since. */
  terms?: unknown;
}

/** How the plans of one kind are read, and what the member is told of them. */
interface PlanKind<List> {
  read: Action;
  store?(list: List): void;
  toPlans(list: List): Plan[];
  texts: {
    success: string;
    error: string;
    /** Without an answer. */
    unknown: string;
    /** The money of that day has left. */
    made(day: string): string;
    /** For any other reason the bank doesn't have it as the member sees it. */
    changed: string;
  };
}

type Callbacks = Pick<RunProps, 'onData' | 'onSuccess' | 'onError' | 'onFinally'>;

const NOT_FOUND = 404;

/** By the phone's clock, which may be wrong: good enough to say why a plan has changed, but not that it has. */
function isDue({ next, state }: Plan): boolean {
  const isDay = next?.length === 'yyyy-MM-dd'.length;
  const hasCome = next ? (isDay ? next <= format(new Date(), 'yyyy-MM-dd') : Date.parse(next) <= Date.now()) : false;
  return hasCome || state === 'expired';
}

/** There is nothing left of it that could be changed. Only the bank knows whether a day's money has left. */
function isOver(plan: Plan | undefined): boolean {
  return !plan || plan.state === 'expired';
}

type Answer = { data: unknown } | { error: unknown };

/** Gives nothing when the session has ended meanwhile. */
function ask(send: ReturnType<typeof useRequestWithFeedback>['send'], action: Action): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let answer: Answer | undefined;
    const keep = (arrived: Answer) => {
      answer = arrived;
    };
    send({
      action,
      onData: (data) => keep({ data }),
      onError: (error) => keep({ error }),
      onFinally: () => resolve(answer),
    });
  });
}

/** Deletions of which nobody knows whether they worked. What the bank no longer knows then is deleted. */
const unansweredDeletions = new Set<string>();

/**
 * Gives the function that changes or deletes what is planned. Whoever changed a plan whose money has just left would pay
 * once more, so the plans are read anew before, and again when there was no answer. `onSuccess` also runs when there is
 * nothing left to change.
 */
export function usePlanChange<List>(kind: PlanKind<List>) {
  const { throwToast } = useToasts();
  const { send: sendRead, loading: isReading } = useRequestWithFeedback();
  const { send: sendChange, loading: isChanging } = useRequestWithFeedback();
  const latest = useReferenceTo(kind);
  const isBusy = useRef(false);

  const run = useCallback(
    async (seen: Plan | undefined, id: string, action: Action, { onData, onSuccess, onError }: Callbacks) => {
      const { read, store, toPlans, texts } = latest.current;
      const isDeletion = action.options?.method === 'DELETE';
      const fail = (kind: 'error' | 'info', message: string, error?: unknown) => {
        throwToast({ kind, message });
        onError?.(error, () => {});
      };
      const succeed = (data?: unknown) => {
        unansweredDeletions.delete(id);
        throwToast({ kind: 'success', message: texts.success });
        onSuccess?.(data);
      };
      /** The plan as the bank has it now, if it still has it. */
      const find = async (): Promise<{ plan?: Plan } | { error: unknown } | undefined> => {
        const answer = await ask(sendRead, read);
        if (!answer || 'error' in answer) {
          return answer;
        }
        try {
          const list = answer.data as List;
          store?.(list);
          return { plan: toPlans(list).find((plan) => plan.id === id) };
        } catch (error) {
          return { error };
        }
      };

      const found = await find();
      if (!found || 'error' in found) {
        return found && fail('error', texts.error, found.error);
      }
      const { plan } = found;
      if (!plan && isDeletion && unansweredDeletions.has(id)) {
        return succeed();
      }
      if (isOver(plan) || (seen && !isEqual(plan, seen))) {
        const past = [seen, plan].find((each) => each && isDue(each));
        const message = past ? texts.made(formatUtils.americanDate(past.next)) : texts.changed;
        if (!isOver(plan)) {
          return fail('info', message);
        }
        throwToast({ kind: 'info', message });
        return onSuccess?.(undefined);
      }

      const answer = await ask(sendChange, action);
      if (!answer) {
        return;
      }
      if ('data' in answer) {
        onData?.(answer.data);
        return succeed(answer.data);
      }
      const { error } = answer;
      if (error instanceof UnconfirmedIdentityError) {
        return fail('error', texts.error, error);
      }
      const status = findFailedReply(error)?.status;
      // Whoever stands in front of the bank may say so too, so only the list tells whether it is gone.
      const isMissing = isDeletion && status === NOT_FOUND;
      if (status && status < 500 && !isMissing) {
        const { errors } = await parseErrorResponse(error);
        return fail('error', errors[0]?.description || texts.error, error);
      }
      const left = await find();
      if (!left) {
        return;
      }
      const isKnown = !('error' in left);
      if (isDeletion && isKnown && !left.plan) {
        return succeed();
      }
      if (isDeletion && !isKnown) {
        unansweredDeletions.add(id);
      }
      return isMissing && isKnown ? fail('error', texts.error, error) : fail('info', texts.unknown, error);
    },
    [latest, sendRead, sendChange, throwToast],
  );

  /** `seen` is the plan as the member sees it, where that is known. */
  const change = useCallback(
    async (seen: Plan | undefined, id: string, action: Action, callbacks: Callbacks = {}) => {
      if (isBusy.current) {
        return;
      }
      isBusy.current = true;
      await run(seen, id, action, callbacks).finally(() => {
        isBusy.current = false;
        callbacks.onFinally?.();
      });
    },
    [run],
  );
  return useObjectMemo({ change, loading: isReading || isChanging });
}
