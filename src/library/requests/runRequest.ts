import type { Action } from './action';
import type { HandleError } from './errorHandlers';
import { fetchBody } from './fetchBody';
import type { Network } from './network';
import { isOutdated, recordWrite } from './outdatedResponses';
import { getErrorResponse, isOutcomeUnknown, mayStillBeProcessing, NotExecutedError } from './ResponseError';
import { sendWithCache } from './requestCache';
import type { SendOptions } from './sendOptions';
import { createSessionEndCheck } from './session';
import type { MessagingFunctions } from './useMessaging';
import type { RequestFunctions } from './useRequest';

interface RequestTools {
  network: Network;
  cacheMilliseconds: number | undefined;
  handleError: HandleError;
  /** Returns the id of the member whose data is in the store. */
  currentUserId(): string | undefined;
  state: RequestFunctions;
  texts: MessagingFunctions;
}

/**
 * Timeouts for the GET requests that fetch the latest data before a write, or check whether a write was executed. After
 * an error response the timeout is shorter, because the error message only appears after the check.
 */
const INQUIRY_TIMEOUT_MS = 10_000;
const INQUIRY_TIMEOUT_AFTER_ERROR_MS = 3_000;

function withTimeout({ url, options }: Action, timeoutMilliseconds: number): Action {
  return { url, options: { ...options, timeoutMilliseconds } };
}

/**
 * Returns the response that the write would have had, or a falsy value if the server hasn't executed it. Doesn't use
 * the error handlers, which could show messages.
 */
async function fetchWriteResult(
  network: Network,
  { action: write, whenInDoubt }: SendOptions,
  patience: number,
  hasSessionEnded: () => boolean,
): Promise<unknown> {
  const known = whenInDoubt && (await fetchBody(network, withTimeout(whenInDoubt.action, patience)));
  if (hasSessionEnded()) {
    throw new NotExecutedError('The session ended before the response was received.');
  }
  return whenInDoubt?.findReply(known, write.options?.payload);
}

/**
 * Returns the response that the previous attempt would have had, or undefined if it wasn't executed or this can't be
 * determined.
 */
async function fetchReplyToEarlierAttempt(network: Network, options: SendOptions, hasSessionEnded: () => boolean) {
  return fetchWriteResult(network, options, INQUIRY_TIMEOUT_MS, hasSessionEnded).catch((cause) => {
    // If this check fails with a timeout or a 5xx status code, the write isn't sent again, because the previous attempt
    // may have been executed.
    if (isOutcomeUnknown(cause)) {
      throw cause;
    }
  });
}

/** A request in progress. `basis` is the response to `readFirst`. */
type RunningRequest = SendOptions & { basis?: unknown };

/** Updates the request with the server's latest data. Returns it unchanged if the server rejects reading that data. */
async function updateActionFromServer(
  network: Network,
  options: RunningRequest,
  readFirst: NonNullable<SendOptions['readFirst']>,
  hasSessionEnded: () => boolean,
) {
  const { action } = options;
  return fetchBody(network, withTimeout(readFirst.action, INQUIRY_TIMEOUT_MS))
    .then((response) => {
      options.basis = response;
      const known = isOutdated(network, action.url, response) ? readFirst.getStored?.() : response;
      return hasSessionEnded() || known === undefined ? action : readFirst.rebase(known);
    })
    .catch((cause) => {
      if (cause instanceof NotExecutedError) {
        throw cause;
      }
      if (isOutcomeUnknown(cause)) {
        throw new NotExecutedError('The server can’t be reached.', { cause });
      }
      return action;
    });
}

async function send(network: Network, options: RunningRequest, hasSessionEnded: () => boolean) {
  const { readFirst, isTriedAgain } = options;
  const reply = isTriedAgain && (await fetchReplyToEarlierAttempt(network, options, hasSessionEnded));
  if (reply) {
    return reply;
  }
  if (readFirst) {
    // If the write fails, `findResultOfFailedWrite` looks for this updated payload in the server's data.
    options.action = await updateActionFromServer(network, options, readFirst, hasSessionEnded);
  }
  if ((readFirst || isTriedAgain) && hasSessionEnded()) {
    throw new NotExecutedError('The session ended before the request was sent.');
  }
  return fetchBody(network, options.action);
}

/** Status codes with which a server may reject a write that it has already executed. */
const ALREADY_DONE_STATUSES = [400, 404, 409, 410, 422];

/**
 * True if the server may have executed the write despite the error. Repeating an executed PUT request succeeds, so a
 * 4xx response means that a PUT request wasn't executed.
 */
function mayHaveSucceeded(error: unknown, { options }: Action): boolean {
  if (error === undefined || error instanceof NotExecutedError) {
    return false;
  }
  // A lost or unreadable response counts like a 5xx status code.
  const { status = 500 } = getErrorResponse(error) ?? {};
  return status >= 500 || (options?.method !== 'PUT' && ALREADY_DONE_STATUSES.includes(status));
}

/** Returns the response that a failed write would have had, or rejects if the server hasn't executed it. */
export async function findResultOfFailedWrite(
  network: Network,
  options: SendOptions,
  error: unknown,
  hasSessionEnded: () => boolean,
): Promise<unknown> {
  if (!options.whenInDoubt || hasSessionEnded() || !mayHaveSucceeded(error, options.action)) {
    throw error;
  }
  const patience =
    getErrorResponse(error) && !isOutcomeUnknown(error) ? INQUIRY_TIMEOUT_AFTER_ERROR_MS : INQUIRY_TIMEOUT_MS;
  const reply = await fetchWriteResult(network, options, patience, hasSessionEnded).catch(() => {
    throw error;
  });
  if (!reply) {
    throw isOutcomeUnknown(error) && !mayStillBeProcessing(error)
      ? new NotExecutedError('The server has not executed the request.', { cause: error })
      : error;
  }
  return reply;
}

/** Passes an error to the error handlers, then updates the state, shows the message and calls the callbacks. */
async function processResponse(
  tools: RequestTools,
  options: RunningRequest,
  body: Promise<unknown>,
  hasSessionEnded: () => boolean,
): Promise<unknown> {
  const { network, handleError, currentUserId, state, texts } = tools;
  const userId = currentUserId();
  const recover = (error: unknown) => {
    const retry = async () => {
      // After the session has ended, the retry would use the next member's credentials.
      if (!hasSessionEnded()) {
        await options.beforeRetry?.();
      }
      return hasSessionEnded() ? Promise.reject(error) : send(network, options, hasSessionEnded);
    };
    return hasSessionEnded() ? Promise.reject(error) : handleError(error, options, retry);
  };
  const outcome = await body
    .catch(recover)
    .then((data) => {
      options.whenInDoubt?.checkReply?.(data);
      return data;
    })
    .catch((error) => findResultOfFailedWrite(network, options, error, hasSessionEnded))
    .then(
      (data) => ({ data }),
      (error: unknown) => ({ error }),
    );
  // Checked before the callbacks run, because the callbacks of a sign-in start a new session.
  const isInTime = !hasSessionEnded();
  try {
    if ('error' in outcome) {
      throw outcome.error;
    }
    if (isInTime) {
      if (options.basis !== undefined) {
        recordWrite(network, options.action.url, options.basis, outcome.data);
      }
      options.onData?.(outcome.data);
      state.receive(outcome.data);
      texts.success();
      options.onSuccess?.(outcome.data);
      return outcome.data;
    }
    options.onLateData?.(outcome.data);
  } catch (error) {
    // After a sign-out, the store may still contain the member's data with the optimistic update.
    if (isInTime || currentUserId() === userId) {
      options.optimistic?.rollback();
    }
    if (isInTime) {
      state.fail(error);
      const isRead = (options.action.options?.method ?? 'GET') === 'GET';
      texts.error({ cause: error, isRead, isUnknown: isOutcomeUnknown(error) });
      options.onError?.(error, texts.setErrorMessage);
      throw error;
    }
    options.onLateError?.(error);
  } finally {
    if (isInTime) {
      state.finish();
    }
    options.onFinally?.();
  }
  return undefined;
}

/** Sends a request. The promise settles after all callbacks, and resolves with undefined if the session has ended. */
export function runRequest(tools: RequestTools, given: SendOptions): Promise<unknown> {
  const options: RunningRequest = { ...given };
  options.optimistic?.update();
  tools.texts.initialize(options.messaging);
  tools.state.start();
  // Created before the request is sent, because sending it may end the session.
  const hasSessionEnded = createSessionEndCheck(tools.network);
  const body = sendWithCache(
    tools.network,
    options.action,
    () => send(tools.network, options, hasSessionEnded),
    tools.cacheMilliseconds,
  );
  return processResponse(tools, options, body, hasSessionEnded);
}
