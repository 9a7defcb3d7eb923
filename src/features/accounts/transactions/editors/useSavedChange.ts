import { useState } from 'react';
import type { TransactionChange } from '@/hooks/transactions/api';
import { useUpdateTransactionRequest } from '@/hooks/transactions/transactionRequests';
import { useReferenceTo } from '@/library';

/** What a member writes on a transaction. It shows at once, and the newest always reaches the bank, one at a time. */
export function useSavedChange<Value>(
  transactionId: string,
  initial: Value,
  describe: (value: Value) => TransactionChange,
) {
  const { send, loading, status } = useUpdateTransactionRequest();
  const [shown, setShown] = useState(initial);
  const [stored, setStored] = useState(initial);
  const latestStored = useReferenceTo(stored);

  const save = (value: Value, errorText: string) => {
    send(transactionId, describe(value), {
      messaging: { toast: { error: errorText } },
      onSuccess: () => setStored(value),
      // What was changed since stays, and is sent in its turn.
      onError: () => setShown((current) => (current === value ? latestStored.current : current)),
    });
  };
  return { shown, setShown, isStored: shown === stored, save, loading, hasError: status === 'error' };
}
