import type { Action } from './action';

/** The texts for a request's outcomes. */
export interface Messaging {
  toast?: { success?: string; error?: string; partial?: string };
  text?: { success?: string; error?: string; partial?: string };
}

/** One request with everything that follows from its outcome. */
export interface SendOptions<Data = unknown> {
  action: Action;
  messaging?: Messaging;
  /** Shows the outcome before the server has answered. */
  optimistic?: { update(): void; rollback(): void };
  /** Awaited before an error handler sends the request again, which may be much later. Nothing is sent if it rejects. */
  beforeRetry?(): Promise<void>;
  /** Called first on success, and the place to store what arrived. */
  onData?(data: Data): void;
  /** Called alone with what arrives after its session, for the little that must not be lost with it. */
  onLateData?(data: Data): void;
  /** The same for what the request failed with, also when it found its session over and never left. */
  onLateError?(error: unknown): void;
  /** Called last on success. */
  onSuccess?(data: Data): void;
  onError?(error: unknown, setErrorMessage: (text: string) => void): void;
  /** Called last of all, also when nothing else was called: for a late reply, and for a send that waited in vain. */
  onFinally?(): void;
}

/** What a caller adds to a request that a hook knows already. */
export type RunProps<Data = unknown> = Partial<Omit<SendOptions<Data>, 'action'>>;

function callBoth<Arguments extends unknown[]>(
  first: ((...given: Arguments) => void) | undefined,
  second: ((...given: Arguments) => void) | undefined,
): ((...given: Arguments) => void) | undefined {
  if (!first || !second) {
    return first ?? second;
  }
  return (...given) => {
    first(...given);
    second(...given);
  };
}

/** Merges two sets of options. The second wins, but the callbacks of both run, the first's before the second's. */
export function combineRunProps<Data>(
  first: SendOptions<Data> | (() => SendOptions<Data>),
  second: Partial<SendOptions<Data>> | ((first: SendOptions<Data>) => SendOptions<Data>),
): SendOptions<Data> {
  const base = typeof first === 'function' ? first() : first;
  if (typeof second === 'function') {
    return second(base);
  }
  const onError = callBoth(base.onError, second.onError);
  const callbacks = {
    onData: callBoth(base.onData, second.onData),
    onLateData: callBoth(base.onLateData, second.onLateData),
    onLateError: callBoth(base.onLateError, second.onLateError),
    onSuccess: callBoth(base.onSuccess, second.onSuccess),
    // With two parties neither may set the request's error text over the other's.
    onError: onError && ((error: unknown) => onError(error, () => {})),
    onFinally: callBoth(base.onFinally, second.onFinally),
  };
  return { ...base, ...second, ...callbacks };
}
