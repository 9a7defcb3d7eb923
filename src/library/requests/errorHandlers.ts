import { useRef } from 'react';
import { findResponseError, getErrorResponse, NotExecutedError } from './ResponseError';
import type { SendOptions } from './sendOptions';

interface ResolvedError {
  status: number;
  payload: unknown;
}

/** Sends the failed request once more, with its idempotency key, and gives the parsed body. */
type Retry = () => Promise<unknown>;

export interface ErrorHandler {
  shouldHandle(error: ResolvedError, request: SendOptions): boolean;
  /** Its value becomes the request's data, and its rejection the request's failure. */
  handle(error: ResolvedError, retry: Retry): Promise<unknown>;
}

/**
 * What a handler rejects with when a member had to confirm who they are and didn't, whatever the reason. The server has
 * refused the request until then, so nothing came of it.
 */
export class ReauthenticationError extends NotExecutedError {
  override name = 'ReauthenticationError';
}

/** Whether a member left the question who they are. They know it themselves, so nobody has to tell them of an error. */
export function isReauthenticationCancelled(error: unknown): boolean {
  return error === undefined || (error instanceof ReauthenticationError && error.cause === undefined);
}

/** Called as a hook, so that a handler can use contexts and other hooks. */
type ErrorHandlerHook = () => ErrorHandler;

export type HandleError = (error: unknown, request: SendOptions, retry: Retry) => Promise<unknown>;

const registeredHooks: ErrorHandlerHook[] = [];

/**
 * Gives a handler the first chance at every failed request, after those registered before it. All must be registered
 * before the first render, because each one is called as a hook on every render.
 */
export function registerErrorHandlerHook(hook: ErrorHandlerHook): void {
  if (!registeredHooks.includes(hook)) {
    registeredHooks.push(hook);
  }
}

async function parseError(error: unknown): Promise<ResolvedError> {
  const reply = getErrorResponse(error);
  if (!reply) {
    throw new Error('The server gave no reply.', { cause: error });
  }
  try {
    return { status: reply.status, payload: await reply.json() };
  } catch {
    throw new Error('The failed reply has no readable body.', { cause: error });
  }
}

function createHandleError(handlers: ErrorHandler[]): HandleError {
  return async (error, request, retry) => {
    if (!findResponseError(error)) {
      throw error;
    }
    const resolved = await parseError(error);
    try {
      const handler = handlers.find(({ shouldHandle }) => shouldHandle(resolved, request));
      if (handler) {
        return await handler.handle(resolved, retry);
      }
    } catch (reason) {
      if (!isReauthenticationCancelled(reason)) {
        console.warn('Exception while handling error', reason);
      }
      throw reason;
    }
    throw error;
  };
}

function isSameHandler(one: ErrorHandler | undefined, other: ErrorHandler): boolean {
  return one?.shouldHandle === other.shouldHandle && one.handle === other.handle;
}

/** The returned function keeps its identity while every registered handler keeps its functions. */
export function useErrorHandling(): HandleError {
  // biome-ignore lint/correctness/useHookAtTopLevel: the list is complete before the first render and never changes after
  const handlers = registeredHooks.map((useHandler) => useHandler());
  const kept = useRef({ handlers, handleError: createHandleError(handlers) });
  if (!handlers.every((handler, index) => isSameHandler(kept.current.handlers[index], handler))) {
    kept.current = { handlers, handleError: createHandleError(handlers) };
  }
  return kept.current.handleError;
}
