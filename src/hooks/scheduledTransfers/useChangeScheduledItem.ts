import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import {
  type Action,
  getErrorResponse,
  modules,
  useObjectMemo,
  useReferenceTo,
  useRequestWithFeedback,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { useToasts } from '../useToasts';

/** What is still to happen. */
export interface ScheduledItem {
  id: string;
  /** Whatever is different once it has happened, or once another device has changed it. */
  terms: readonly unknown[];
  /** As the bank has told of it. */
  record: object;
}

/** What the member is told of a change, by its outcome. */
export interface ScheduledItemTexts {
  success: string;
  error: string;
  /** Without an answer. */
  unknown: string;
  /** It isn't what the member saw. */
  changed: string;
  /** There is nothing left that could be changed. */
  over: string;
}

/** How the plans of one kind are read, and what the member is told of them. */
interface ScheduledItemKind<List> {
  read: Action;
  /**
   * Takes the reply in, and gives the plan if it is still to happen. Throws when the reply is a page without it, and takes
   * nothing in: the plan would leave the screen on which it is changed.
   */
  find(reply: List, id: string): ScheduledItem | undefined;
  texts: ScheduledItemTexts;
}

export interface ChangeCallbacks {
  /** It was done as asked, or there is nothing left to do. */
  onSuccess?(reply?: unknown): void;
  onError?(): void;
  /** In place of `onError` when the plan isn't what the member saw. They have been told so. */
  onChanged?(): void;
  onFinally?(): void;
}

/** A term that is missing and one that is null are the same. */
function isSameItem(one: ScheduledItem, other: ScheduledItem): boolean {
  return JSON.stringify(one.terms) === JSON.stringify(other.terms);
}

type Answer = { data: unknown } | { error: unknown };

/** Gives nothing when the session has ended meanwhile. */
function sendUnlessSignedOut(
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

type Found = { plan?: ScheduledItem } | { error: unknown };

/** What the member is told in the end, and how the plan stands where that isn't as they have seen it. */
interface ChangeOutcome {
  outcome: keyof ScheduledItemTexts;
  /** The bank's own words, if it has any. */
  message?: string;
  reply?: unknown;
  standing?: ScheduledItem;
}

const NOTICE_KINDS = { success: 'success', error: 'error', unknown: 'info', changed: 'info', over: 'info' } as const;

/** Gives nothing while the plan is still what the member has seen. */
function getConflict(found: Found, seen: ScheduledItem): ChangeOutcome | undefined {
  if ('error' in found) {
    return { outcome: 'error' };
  }
  if (!found.plan) {
    return { outcome: 'over' };
  }
  return isSameItem(found.plan, seen) ? undefined : { outcome: 'changed', standing: found.plan };
}

const NOT_FOUND = 404;

/** Whoever waits longer for an answer that never comes can't tell whether the plan was deleted or has been made. */
const SURE_MS = 60_000;

/** What became of a change that has failed. `find` is asked where the failure alone doesn't tell. */
async function getOutcomeAfterError(
  error: unknown,
  find: () => Promise<Found | undefined>,
  isSurelyDeleted: () => boolean,
): Promise<ChangeOutcome | undefined> {
  const { outcome, message } = await modules.transfers.parsePaymentFailure(error);
  // Whoever stands in front of the bank may say so too, so only the list tells whether it is gone.
  const isMissing = getErrorResponse(error)?.status === NOT_FOUND;
  if (outcome !== 'unknown' && !isMissing) {
    return { outcome: 'error', message };
  }
  const left = await find();
  if (!left || 'error' in left) {
    return left && { outcome: 'unknown' };
  }
  if (left.plan) {
    return { outcome: isMissing ? 'error' : 'unknown', standing: left.plan };
  }
  // Otherwise nobody can say whether the money has left or another device has deleted it.
  return { outcome: !isMissing && isSurelyDeleted() ? 'success' : 'over' };
}

/**
 * Gives the function that changes or deletes what is planned, as the member has seen it. Whoever changed a plan whose money
 * has just left would pay once more, and would write over what another device has made of it. So the plans are read anew
 * before, and again when there was no answer.
 */
export function useChangeScheduledItem<List>(kind: ScheduledItemKind<List>) {
  const store = useStore<RootState>();
  const { throwToast } = useToasts();
  const { send: sendRead, loading: isReading } = useRequestWithFeedback();
  const { send: sendChange, loading: isChanging } = useRequestWithFeedback();
  const latest = useReferenceTo(kind);
  const isBusy = useRef(false);

  const run = useCallback(
    async (seen: ScheduledItem, action: Action, { onSuccess, onError, onChanged = onError }: ChangeCallbacks) => {
      const { read, texts, ...kind } = latest.current;
      /** The plan as the bank has it now, if it still has it. */
      const find = async (): Promise<Found | undefined> => {
        // Not what was sent ahead a moment ago.
        const answer = await sendUnlessSignedOut(sendRead, {
          ...read,
          options: { ...read.options, disableCaching: true },
        });
        if (!answer || 'error' in answer) {
          return answer;
        }
        try {
          return { plan: kind.find(answer.data as List, seen.id) };
        } catch (error) {
          return { error };
        }
      };
      const tell = ({ outcome, message, reply, standing = seen }: ChangeOutcome) => {
        // In place of what was said of an earlier try: the plan was read anew since.
        throwToast({ kind: NOTICE_KINDS[outcome], message: message || texts[outcome], uniqueId: `plan ${seen.id}` });
        modules.transfers.clearPossibleDuplicatesOf(store, read.url, seen.record, outcome === 'success');
        if (outcome === 'success' || outcome === 'over') {
          onSuccess?.(reply);
        } else {
          (isSameItem(standing, seen) ? onError : onChanged)?.();
        }
      };
      /** Whether the plan is still what the member has seen. If it isn't, they are told. */
      const check = async (): Promise<boolean> => {
        const found = await find();
        const obstacle = found && getConflict(found, seen);
        if (obstacle) {
          tell(obstacle);
        }
        return found !== undefined && !obstacle;
      };

      let isUnchanged = await check();
      if (!isUnchanged) {
        return;
      }
      const askedAt = Date.now();
      const answer = await sendUnlessSignedOut(sendChange, action, async () => {
        // The member may have taken their time to confirm who they are.
        isUnchanged = await check();
        if (!isUnchanged) {
          throw new Error('The plan has changed.');
        }
      });
      if (!answer || !isUnchanged) {
        return;
      }
      const isDeletion = action.options?.method === 'DELETE';
      const ending: ChangeOutcome | undefined =
        'data' in answer
          ? { outcome: 'success', reply: answer.data }
          : await getOutcomeAfterError(answer.error, find, () => isDeletion && Date.now() - askedAt < SURE_MS);
      if (ending) {
        tell(ending);
      }
    },
    [store, latest, sendRead, sendChange, throwToast],
  );

  const change = useCallback(
    async (seen: ScheduledItem, action: Action, callbacks: ChangeCallbacks = {}) => {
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
