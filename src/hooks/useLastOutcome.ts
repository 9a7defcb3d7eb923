import { useCallback, useEffect, useState } from 'react';

/** What the bank has said so far: nothing yet, that it can't answer, or what there is. Only the last can mean "none". */
export type Outcome = 'awaited' | 'failed' | 'answered';

interface RequestState {
  loading: boolean;
  status: string;
}

/** How the last attempt ended. It stays while the bank is asked again, so that no notice of a failure comes and goes. */
export function useLastOutcome(requests: readonly RequestState[]): Outcome {
  const [outcome, setOutcome] = useState<Outcome>('awaited');
  const next = getOutcome(requests) ?? outcome;
  if (next !== outcome) {
    setOutcome(next);
  }
  return next;
}

/** Whether what is known mustn't pass for all there is, as some of it was lost. That stays while the bank is asked again. */
export function useIsIncomplete({ loading, hasFailed }: { loading: boolean; hasFailed: boolean }): boolean {
  return useLastOutcome([{ loading, status: hasFailed ? 'error' : 'success' }]) === 'failed';
}

/** Nothing while a request runs. */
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
 * Asks for a list that is still unknown where it is shown, or for the record of the id that the request takes. What it gives
 * is what `ListPlaceholder` needs.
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
  // Nothing asks here but the screen itself and a tap, which both want to see that it runs.
  const outcome = request.loading ? 'awaited' : lastOutcome;
  useEffect(() => {
    if (!isKnown) {
      load();
    }
  }, [isKnown, load]);
  return { outcome: isKnown ? 'answered' : outcome, reload: load };
}
