import { useCallback, useEffect, useState } from 'react';

/** Outcome of one or more requests. Only after "answered" does an empty list mean that there are no records. */
export type Outcome = 'awaited' | 'failed' | 'answered';

interface RequestState {
  loading: boolean;
  status: string;
}

/**
 * Returns the outcome of the last completed attempt. It stays the same during a retry, so that an error doesn't
 * flicker.
 */
export function useLastOutcome(requests: readonly RequestState[]): Outcome {
  const [outcome, setOutcome] = useState<Outcome>('awaited');
  const next = getOutcome(requests) ?? outcome;
  if (next !== outcome) {
    setOutcome(next);
  }
  return next;
}

/** True if some of the data could not be loaded. The value doesn't change during a retry. */
export function useIsIncomplete({ loading, hasFailed }: { loading: boolean; hasFailed: boolean }): boolean {
  return useLastOutcome([{ loading, status: hasFailed ? 'error' : 'success' }]) === 'failed';
}

/** Returns undefined while a request is running. */
function getOutcome(requests: readonly RequestState[]): Outcome | undefined {
  if (requests.some(({ status }) => status === 'idle')) {
    return 'awaited';
  }
  if (requests.some(({ loading }) => loading)) {
    return undefined;
  }
  return requests.some(({ status }) => status === 'error') ? 'failed' : 'answered';
}

interface FetchOutcome {
  outcome: Outcome;
  reload(): void;
}

/**
 * Sends the request on mount unless its data is already stored. `id` is passed to `send`. Returns the props of
 * `ListPlaceholder`.
 */
export function useFetchIfMissing(isKnown: boolean, request: RequestState & { send(): void }): FetchOutcome;
export function useFetchIfMissing<Id extends string | number | boolean>(
  isKnown: boolean,
  request: RequestState & { send(id: Id): void },
  id: Id,
): FetchOutcome;
export function useFetchIfMissing(
  isKnown: boolean,
  request: RequestState & { send(id?: unknown): void },
  id?: unknown,
): FetchOutcome {
  const { send } = request;
  const load = useCallback(() => send(id), [send, id]);
  const lastOutcome = useLastOutcome([request]);
  // A retry is started by the member, so the loading state replaces the error message.
  const outcome = request.loading ? 'awaited' : lastOutcome;
  useEffect(() => {
    if (!isKnown) {
      load();
    }
  }, [isKnown, load]);
  return { outcome: isKnown ? 'answered' : outcome, reload: load };
}
