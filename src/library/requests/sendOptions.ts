import type { Action } from './action';

/** The texts for a request's outcomes. */
export interface Messaging {
  toast?: {
    success?: string;
    /**
     * A text stands in where the server refuses a write without words of its own. A function finds all words itself, or none
     * where the screen says it.
     */
    error?: string | ((error: unknown) => string | undefined | Promise<string | undefined>);
    /**
     * The screen still holds what the member wanted, so they aren't told of an error when they have left the question who they
     * are. It always does where a function finds the words.
     */
    staysOnScreen?: boolean;
    /** In place of `error` when nobody can say what became of a write. */
    unknown?: string;
    partial?: string;
  };
  text?: { success?: string; error?: string; partial?: string };
}

/** A second question to the server, whose answer tells what became of a write. */
export interface Inquiry<Data = unknown> {
  action: Action;
  /** Throws when the write's own reply doesn't tell what it should. Some servers only say that it is done. */
  checkReply?(reply: Data): void;
  /**
   * Gives the reply that the write would have had, or nothing when the server hasn't done it. Throws when nobody can say. It is
   * also given the payload that was sent.
   */
  findReply(known: unknown, payload?: unknown): Data | false | undefined;
}

/** One request with everything that follows from its outcome. */
export interface SendOptions<Data = unknown> {
  action: Action;
  messaging?: Messaging;
  /** Shows the outcome before the server has answered. */
  optimistic?: { update(): void; rollback(): void };
  /**
   * For a record that is sent whole: reads it first, and makes the request anew of it, so that nothing is set back that somebody
   * else has changed meanwhile. A `NotExecutedError` keeps it from leaving.
   */
  readFirst?: { action: Action; rebase(known: unknown): Action };
  /** Awaited before an error handler sends the request again, which may be much later. Nothing is sent if it rejects. */
  beforeRetry?(): Promise<void>;
  /** Asked after a write whose answer got lost, or that was refused, as it is when all is as the member wants it already. */
  whenInDoubt?: Inquiry<Data>;
  /** Nobody could say what became of the same write before. It is asked about first, and only sent if it wasn't done. */
  isTriedAgain?: boolean;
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
export type RunProps<Data = unknown> = Partial<Omit<SendOptions<Data>, 'action' | 'whenInDoubt' | 'isTriedAgain'>>;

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
