import { useRef } from 'react';
import { findResponseError, getErrorResponse, NotExecutedError } from './ResponseError';
import type { SendOptions } from './sendOptions';

interface ResolvedError {
  status: number;
  payload: unknown;
}

/** Retries the failed request with the same idempotency key. Resolves with the parsed body. */
type Retry = () => Promise<unknown>;

export interface ErrorHandler {
  shouldHandle(error: ResolvedError, request: SendOptions): boolean;
  /** Resolves with the data of the recovered request, or rejects with the final error. */
  handle(error: ResolvedError, retry: Retry): Promise<unknown>;
}

/** Error of a request whose required re-authentication was cancelled or failed. The server hasn't executed it. */
export class ReauthenticationError extends NotExecutedError {
  override name = 'ReauthenticationError';
}

/** True if the member cancelled the re-authentication. This needs no error message. */
export function isReauthenticationCancelled(error: unknown): boolean {
  return error === undefined || (error instanceof ReauthenticationError && error.cause === undefined);
}

/** A hook that returns an error handler, so that the handler can use contexts and other hooks. */
type ErrorHandlerHook = () => ErrorHandler;

export type HandleError = (error: unknown, request: SendOptions, retry: Retry) => Promise<unknown>;

const registeredHooks: ErrorHandlerHook[] = [];

/**
 * Registers an error handler for all failed requests. Earlier handlers have priority. Call this before the first
 * render, because each handler is a hook that is called on every render.
 */
export function registerErrorHandlerHook(hook: ErrorHandlerHook): void {
  if (!registeredHooks.includes(hook)) {
    registeredHooks.push(hook);
  }
}

async function parseError(error: unknown): Promise<ResolvedError> {
  const reply = getErrorResponse(error);
  if (!reply) {
    throw new Error('There was no response.', { cause: error });
  }
  try {
    return { status: reply.status, payload: await reply.json() };
  } catch {
    throw new Error('The body of the error response is not JSON.', { cause: error });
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

/** Returns a function that passes an error to the registered handlers. It only changes when a handler changes. */
export function useErrorHandling(): HandleError {
  // biome-ignore lint/correctness/useHookAtTopLevel: the list of hooks never changes after the first render
  const handlers = registeredHooks.map((useHandler) => useHandler());
  const kept = useRef({ handlers, handleError: createHandleError(handlers) });
  if (!handlers.every((handler, index) => isSameHandler(kept.current.handlers[index], handler))) {
    kept.current = { handlers, handleError: createHandleError(handlers) };
  }
  return kept.current.handleError;
}
