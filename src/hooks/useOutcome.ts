import { useCallback, useEffect, useState } from 'react';

/** What the bank has said so far: nothing yet, that it can't answer, or what there is. Only the last can mean "none". */
export type Outcome = 'awaited' | 'failed' | 'answered';

interface RequestState {
  loading: boolean;
  status: string;
}

/** How the last attempt ended. It stays while the bank is asked again, so that no notice of a failure comes and goes. */
export function useOutcome(requests: readonly RequestState[]): Outcome {
  const [outcome, setOutcome] = useState<Outcome>('awaited');
  const next = readOutcome(requests) ?? outcome;
  if (next !== outcome) {
    setOutcome(next);
  }
  return next;
}

/** Whether what is known mustn't pass for all there is, as some of it was lost. That stays while the bank is asked again. */
export function useIsIncomplete({ loading, hasFailed }: { loading: boolean; hasFailed: boolean }): boolean {
  return useOutcome([{ loading, status: hasFailed ? 'error' : 'success' }]) === 'failed';
}

/** Nothing while a request runs. */
function readOutcome(requests: readonly RequestState[]): Outcome | undefined {
  if (requests.some(({ status }) => status === 'idle')) {
    return 'awaited';
  }
  if (requests.some(({ loading }) => loading)) {
    return undefined;
  }
  return requests.some(({ status }) => status === 'error') ? 'failed' : 'answered';
}

interface Known {
  outcome: Outcome;
  reload(): void;
}

/**
 * Asks for a list that is still unknown where it is shown, or for the record of the id that the request takes. What it gives
 * is what `NoRows` needs.
 */
export function useFetchUnlessKnown(isKnown: boolean, request: RequestState & { send(): void }): Known;
export function useFetchUnlessKnown<Id extends string | number | boolean>(
  isKnown: boolean,
  request: RequestState & { send(id: Id): void },
  id: Id,
): Known;
export function useFetchUnlessKnown(
  isKnown: boolean,
  request: RequestState & { send(id?: unknown): void },
  id?: unknown,
): Known {
  const { send } = request;
  const load = useCallback(() => send(id), [send, id]);
  const lastOutcome = useOutcome([request]);
  // Nothing asks here but the screen itself and a tap, which both want to see that it runs.
  const outcome = request.loading ? 'awaited' : lastOutcome;
  useEffect(() => {
    if (!isKnown) {
      load();
    }
  }, [isKnown, load]);
  return { outcome: isKnown ? 'answered' : outcome, reload: load };
}
