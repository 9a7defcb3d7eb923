import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import type { TransactionChange } from '@/hooks/transactions/api';
import { useUpdateTransactionRequest } from '@/hooks/transactions/transactionRequests';
import { type RunProps, useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';

interface PendingSave<Value> {
  value: Value;
  /** What was stored, and what the saves since have sent, of which nobody knows yet whether the bank has it. */
  before: readonly Value[];
  /** Resolves with whether the bank took it, or with nothing when a newer one went in its place. */
  outcome: Promise<boolean | undefined>;
  /** Who sends this one also sends the next, so that none overtakes another. */
  sendAsync: ReturnType<typeof useUpdateTransactionRequest>['sendAsync'];
}

interface SaveOptions<Value> {
  /** Whether what the bank hasn't taken goes on being shown. */
  stays?: boolean;
  readFirst?(before: readonly Value[], after: Value): RunProps['readFirst'];
}

/**
 * The newest save of each transaction in each session, while it runs. It outlives its screen, which may open again meanwhile,
 * also for another holder of the account.
 */
export type RunningSaves<Value> = Map<string, PendingSave<Value>>;

/**
 * What a member writes on a transaction. It shows at once, and the newest always reaches the bank, one at a time. What the bank
 * hasn't taken gives way to what is stored, unless it `stays`.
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
      // What was changed since stays, and is sent in its turn.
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
    // A screen also closes because its member has signed out, and nobody writes in the name of the next.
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
