import { endOfDay } from 'date-fns/endOfDay';
import { parseISO } from 'date-fns/parseISO';
import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import {
  type Action,
  getErrorResponse,
  getServerTime,
  modules,
  useObjectMemo,
  useReferenceTo,
  useRequestWithFeedback,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { useToasts } from '../useToasts';

export interface ScheduledItem {
  id: string;
  /** Values that change when the item is executed or edited, such as the amount and the next date. */
  terms: readonly unknown[];
  /** Next date, with or without a time. */
  nextDate?: string | null;
  record: object;
}

/** Toast messages by outcome. */
export interface ScheduledItemTexts {
  success: string;
  error: string;
  /** Shown if the response was lost. The item may have been changed. */
  unknown: string;
  /** Shown if the item has changed since the member last saw it. */
  changed: string;
  /** Shown if the item has already been executed or deleted. */
  over: string;
}

/** Request and messages for one kind of scheduled items, such as transfers. */
interface ScheduledItemKind<List> {
  read: Action;
  /**
   * Stores the response, and returns the item if it is still scheduled, null if it is over, or undefined if it is
   * missing. A list without an expected item may be outdated, and isn't stored. Throws and stores nothing if the item may
   * be on another page of the list.
   */
  find(reply: List, id: string, isExpected: boolean): ScheduledItem | null | undefined;
  texts: ScheduledItemTexts;
}

export interface ChangeCallbacks {
  /** Called after a successful change, or if the item has already been executed or deleted. */
  onSuccess?(reply?: unknown): void;
  onError?(): void;
  /** Called instead of `onError` if the item has changed since the member last saw it. */
  onChanged?(): void;
  onFinally?(): void;
}

/** Compares the terms as JSON, in which undefined and null are equal. */
function hasSameTerms(one: ScheduledItem, other: ScheduledItem): boolean {
  return JSON.stringify(one.terms) === JSON.stringify(other.terms);
}

/** True if the next date is still to come by the server's time. A bill's date has no time, and lasts all day. */
function isUpcoming({ nextDate }: ScheduledItem): boolean {
  const date = parseISO(nextDate ?? '');
  const isDay = nextDate?.length === 'yyyy-MM-dd'.length;
  return (isDay ? endOfDay(date) : date).getTime() > getServerTime();
}

type Answer = { data: unknown } | { error: unknown };

/** Resolves with undefined if the session has ended during the request. */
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

/** `mayBeOutdated` is true if the list lacks the item to delete, which may have been scheduled only a moment ago. */
type Found = { plan?: ScheduledItem | null; mayBeOutdated: boolean } | { error: unknown };

/** The outcome of a change. `standing` is the item's current state if the member saw an older one. */
interface ChangeOutcome {
  outcome: keyof ScheduledItemTexts;
  /** The bank's message, which replaces the text for the outcome. */
  message?: string;
  reply?: unknown;
  standing?: ScheduledItem;
}

const NOTICE_KINDS = { success: 'success', error: 'error', unknown: 'info', changed: 'info', over: 'info' } as const;

/** Returns undefined if the item is unchanged since the member last saw it, or if the list may be outdated. */
function getConflict(found: Found, seen: ScheduledItem): ChangeOutcome | undefined {
  if ('error' in found) {
    return { outcome: 'error' };
  }
  if (found.mayBeOutdated) {
    return undefined;
  }
  if (!found.plan) {
    return { outcome: 'over' };
  }
  return hasSameTerms(found.plan, seen) ? undefined : { outcome: 'changed', standing: found.plan };
}

const NOT_FOUND = 404;

/** If a deletion takes longer than this, a missing item may have been executed instead of deleted. */
const SURE_MS = 60_000;

/** Returns the outcome of a failed change. If the error doesn't show it, `find` fetches the item from the bank. */
async function getOutcomeAfterError(
  error: unknown,
  find: () => Promise<Found | undefined>,
  isSurelyDeleted: () => boolean,
): Promise<ChangeOutcome | undefined> {
  const { outcome, message } = await modules.transfers.parsePaymentFailure(error);
  // A gateway can also respond with 404, so only the bank's list shows whether the item is gone.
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
  if (left.mayBeOutdated) {
    return isMissing ? { outcome: 'error', message } : { outcome: 'unknown' };
  }
  // "over" means that the item may have been executed, or deleted on another device.
  return { outcome: !isMissing && isSurelyDeleted() ? 'success' : 'over' };
}

/**
 * Returns a function that updates or deletes a scheduled item, unless it has changed since the member last saw it.
 * Updating a payment that has just been executed would pay twice, and changes from another device would be overwritten.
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
      const isDeletion = action.options?.method === 'DELETE';
      const find = async (isExpected: boolean): Promise<Found | undefined> => {
        // A prefetched response may be outdated.
        const answer = await sendUnlessSignedOut(sendRead, {
          ...read,
          options: { ...read.options, disableCaching: true },
        });
        if (!answer || 'error' in answer) {
          return answer;
        }
        try {
          const plan = kind.find(answer.data as List, seen.id, isExpected);
          return { plan, mayBeOutdated: isExpected && plan === undefined };
        } catch (error) {
          return { error };
        }
      };
      const tell = ({ outcome, message, reply, standing = seen }: ChangeOutcome) => {
        // `uniqueId` replaces the toast of an earlier attempt, which is outdated.
        throwToast({ kind: NOTICE_KINDS[outcome], message: message || texts[outcome], uniqueId: `plan ${seen.id}` });
        modules.transfers.clearPossibleDuplicatesOf(store, read.url, seen.record, outcome === 'success');
        if (outcome === 'success' || outcome === 'over') {
          onSuccess?.(reply);
        } else {
          (hasSameTerms(standing, seen) ? onError : onChanged)?.();
        }
      };
      /** True if the list contained the item before the change. If it is missing afterwards, it no longer exists. */
      let wasListed = false;
      /** Resolves with true if the item is unchanged. If it has changed, a toast informs the member. */
      const check = async (): Promise<boolean> => {
        const found = await find(isDeletion && isUpcoming(seen));
        wasListed = found !== undefined && 'plan' in found && Boolean(found.plan);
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
        // The item may have changed during the re-authentication.
        isUnchanged = await check();
        if (!isUnchanged) {
          throw new Error('The scheduled item has changed.');
        }
      });
      if (!answer || !isUnchanged) {
        return;
      }
      const ending: ChangeOutcome | undefined =
        'data' in answer
          ? { outcome: 'success', reply: answer.data }
          : await getOutcomeAfterError(
              answer.error,
              () => find(isDeletion && isUpcoming(seen) && !wasListed),
              () => isDeletion && Date.now() - askedAt < SURE_MS,
            );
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
