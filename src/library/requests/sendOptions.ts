import type { Action } from './action';

/** The messages for the outcomes of a request. */
export interface Messaging {
  toast?: {
    success?: string;
    /**
     * A string is the fallback if the server has no message for members. A function returns the complete message, or
     * undefined if the screen shows the error itself.
     */
    error?: string | ((error: unknown) => string | undefined | Promise<string | undefined>);
    /** True if the member's input stays on the screen, so that a cancelled re-authentication needs no message. */
    staysOnScreen?: boolean;
    /** Replaces `error` if the outcome of a write is unknown. */
    unknown?: string;
    partial?: string;
  };
  text?: { success?: string; error?: string; partial?: string };
}

/** A GET request that finds out whether the server has executed a write. */
export interface Inquiry<Data = unknown> {
  action: Action;
  /** Throws if the response to the write lacks the expected data. Some servers only confirm that a write is done. */
  checkReply?(reply: Data): void;
  /**
   * Returns the response that the write would have had, or a falsy value if the server hasn't executed it. Throws if
   * that is uncertain. `known` is the response to `action`, and `payload` is what the write has sent.
   */
  findReply(known: unknown, payload?: unknown): Data | false | undefined;
}

export interface SendOptions<Data = unknown> {
  action: Action;
  messaging?: Messaging;
  /** Updates the state before the response arrives. `rollback` reverts this if the request fails. */
  optimistic?: { update(): void; rollback(): void };
  /**
   * For a write that sends a complete record: fetches the latest record and rebuilds the request from it, so that
   * changes from other devices aren't overwritten. To cancel the write, throw a `NotExecutedError`.
   *
   * If the response doesn't contain the previous write yet, the request is sent unchanged, or rebuilt from `getStored`.
   * Define `getStored` if the member may not have seen all stored data. It returns that data like a response.
   */
  readFirst?: { action: Action; rebase(known: unknown): Action; getStored?(): unknown };
  /** Awaited before an error handler retries the request, which may be much later. A rejection cancels the retry. */
  beforeRetry?(): Promise<void>;
  /**
   * Finds out the outcome of a write after a lost response or a rejection, because a server may reject a write that it
   * has already executed.
   */
  whenInDoubt?: Inquiry<Data>;
  /** True for a retry after an unknown outcome. The write is then only sent if the first attempt wasn't executed. */
  isTriedAgain?: boolean;
  /** Called first on success. Store the response here. */
  onData?(data: Data): void;
  /** Called instead of `onData` and `onSuccess` if the response arrives after the session has ended. */
  onLateData?(data: Data): void;
  /** Called instead of `onError` if the request fails after the session has ended, or isn't sent because of that. */
  onLateError?(error: unknown): void;
  /** Called on success, after `onData`. */
  onSuccess?(data: Data): void;
  onError?(error: unknown, setErrorMessage: (text: string) => void): void;
  /** Called last in all cases, even if the session has ended or a queued request is never sent. */
  onFinally?(): void;
}

/** The options that a caller can add to a hook's predefined request. */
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

/** Merges two sets of options. The second overrides the first, except for callbacks, which are both called. */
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
    // `setErrorMessage` does nothing here, so that neither callback overwrites the other's message.
    onError: onError && ((error: unknown) => onError(error, () => {})),
    onFinally: callBoth(base.onFinally, second.onFinally),
  };
  return { ...base, ...second, ...callbacks };
}
