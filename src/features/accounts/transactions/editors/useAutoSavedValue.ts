import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import type { TransactionChange } from '@/hooks/transactions/api';
import { useUpdateTransactionRequest } from '@/hooks/transactions/transactionRequests';
import { type RunProps, useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';

interface PendingSave<Value> {
  value: Value;
  /** Values that the bank may have now: the stored one, and those of earlier saves that are still running. */
  before: readonly Value[];
  /** Resolves to true if the bank saved the value, false if not, and undefined if a newer save replaced this one. */
  outcome: Promise<boolean | undefined>;
  /** Shared with the next save, so that the requests are sent in order. */
  sendAsync: ReturnType<typeof useUpdateTransactionRequest>['sendAsync'];
}

interface SaveOptions<Value> {
  /** True if a value that couldn't be saved stays on the screen. */
  stays?: boolean;
  readFirst?(before: readonly Value[], after: Value): RunProps['readFirst'];
}

/**
 * The latest running save of each transaction, which can outlive its screen. The key contains the session, so that the
 * value isn't shown to another member who signs in on the same device.
 */
export type RunningSaves<Value> = Map<string, PendingSave<Value>>;

/**
 * Saves a member's note or tags while they edit them, one request at a time. After an error, the stored value is shown
 * again, unless `stays` is true.
 */
export function useAutoSavedValue<Value>(
  transactionId: string,
  initial: Value,
  describe: (value: Value) => TransactionChange,
  runningSaves: RunningSaves<Value>,
  { stays = false, readFirst }: SaveOptions<Value> = {},
) {
  const request = useUpdateTransactionRequest();
  const { getState } = useStore<RootState>();
  const [session] = useState(() => selectSessionId(getState()));
  const key = `${session} ${transactionId}`;
  const [newest, setNewest] = useState(() => runningSaves.get(key));
  const [shown, setShown] = useState(newest ? newest.value : initial);
  const [stored, setStored] = useState(initial);
  const [hasError, setHasError] = useState(false);
  const latestStored = useReferenceTo(stored);

  const follow = async (save: PendingSave<Value>) => {
    const isStored = await save.outcome;
    if (isStored) {
      setStored(save.value);
    } else if (isStored === false && !stays) {
      // A newer edit stays on the screen, because its own request follows.
      setShown((current) => (current === save.value ? latestStored.current : current));
    }
    setHasError(isStored === false);
    setNewest((current) => (current === save ? undefined : current));
  };
  const followEarlier = useEffectEvent(() => newest && follow(newest));
  useEffect(() => {
    followEarlier();
  }, []);

  const save = (value: Value, errorText: string) => {
    // Signing out unmounts the screen, which saves the last edit. It must not be sent in the next member's session.
    if (selectSessionId(getState()) !== session) {
      return;
    }
    const running = runningSaves.get(key);
    const { sendAsync } = running ?? request;
    const before = running ? [...running.before, running.value] : [stored];
    const sent = sendAsync(transactionId, describe(value), {
      messaging: { toast: { error: errorText } },
      readFirst: readFirst?.(before, value),
    });
    const next: PendingSave<Value> = {
      value,
      before,
      sendAsync,
      outcome: sent.then(
        (reply) => (reply ? true : undefined),
        () => false,
      ),
    };
    runningSaves.set(key, next);
    next.outcome.then(() => runningSaves.get(key) === next && runningSaves.delete(key));
    setNewest(next);
    follow(next);
  };
  return { shown, setShown, isStored: shown === stored, save, loading: newest !== undefined, hasError };
}
