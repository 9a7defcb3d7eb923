import { useEffect, useEffectEvent, useState } from 'react';
import type { TransactionChange } from '@/hooks/transactions/api';
import { useUpdateTransactionRequest } from '@/hooks/transactions/transactionRequests';
import { type RunProps, useReferenceTo } from '@/library';

interface Save<Value> {
  value: Value;
  /** Resolves with whether the bank took it, or with nothing when a newer one went in its place. */
  outcome: Promise<boolean | undefined>;
  /** Who sends this one also sends the next, so that none overtakes another. */
  sendAsync: ReturnType<typeof useUpdateTransactionRequest>['sendAsync'];
}

/** The newest save of each transaction, while it runs. It outlives its screen, which may open again meanwhile. */
export type RunningSaves<Value> = Map<string, Save<Value>>;

/** What a member writes on a transaction. It shows at once, and the newest always reaches the bank, one at a time. */
export function useSavedChange<Value>(
  transactionId: string,
  initial: Value,
  describe: (value: Value) => TransactionChange,
  runningSaves: RunningSaves<Value>,
  readFirst?: (before: Value, after: Value) => RunProps['readFirst'],
) {
  const request = useUpdateTransactionRequest();
  const [newest, setNewest] = useState(() => runningSaves.get(transactionId));
  const [shown, setShown] = useState(newest ? newest.value : initial);
  const [stored, setStored] = useState(initial);
  const [hasError, setHasError] = useState(false);
  const latestStored = useReferenceTo(stored);

  const follow = async (save: Save<Value>) => {
    const isStored = await save.outcome;
    if (isStored) {
      setStored(save.value);
    } else if (isStored === false) {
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
    const { sendAsync } = runningSaves.get(transactionId) ?? request;
    const sent = sendAsync(transactionId, describe(value), {
      messaging: { toast: { error: errorText } },
      readFirst: readFirst?.(stored, value),
    });
    const next: Save<Value> = {
      value,
      sendAsync,
      outcome: sent.then(
        (reply) => (reply ? true : undefined),
        () => false,
      ),
    };
    runningSaves.set(transactionId, next);
    next.outcome.then(() => runningSaves.get(transactionId) === next && runningSaves.delete(transactionId));
    setNewest(next);
    follow(next);
  };
  return { shown, setShown, isStored: shown === stored, save, loading: newest !== undefined, hasError };
}
