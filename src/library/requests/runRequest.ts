import type { Action } from './action';
import type { HandleError } from './errorHandlers';
import { fetchBody } from './fetchBody';
import type { Network } from './network';
import { getErrorResponse, isOutcomeUnknown, mayStillBeProcessing, NotExecutedError } from './ResponseError';
import { sendWithCache } from './requestCache';
import type { SendOptions } from './sendOptions';
import { createSessionEndCheck } from './session';
import type { MessagingFunctions } from './useMessaging';
import type { RequestFunctions } from './useRequest';

/** What a request hook lends to each of its requests. */
interface RequestTools {
  network: Network;
  cacheMilliseconds: number | undefined;
  handleError: HandleError;
  /** Whose data the store holds. */
  currentUserId(): string | undefined;
  state: RequestFunctions;
  texts: MessagingFunctions;
}

/** The questions beside a write that a member waits for. A refusal has its own text, which mustn't come much later. */
const INQUIRY_TIMEOUT_MS = 10_000;
const INQUIRY_TIMEOUT_AFTER_ERROR_MS = 3_000;

function withTimeout({ url, options }: Action, timeoutMilliseconds: number): Action {
  return { url, options: { ...options, timeoutMilliseconds } };
}

/**
 * Gives the reply that a write would have had, or nothing when the server hasn't done it. The question passes no error handlers,
 * so that nobody is told or asked anything because of it.
 */
async function fetchWriteResult(
  network: Network,
  { action: write, whenInDoubt }: SendOptions,
  patience: number,
  hasSessionEnded: () => boolean,
): Promise<unknown> {
  const known = whenInDoubt && (await fetchBody(network, withTimeout(whenInDoubt.action, patience)));
  if (hasSessionEnded()) {
    throw new NotExecutedError('The session ended before the answer came.');
  }
  return whenInDoubt?.findReply(known, write.options?.payload);
}

/** Gives the reply to an earlier try, or nothing when the server hasn't done it or doesn't say. */
async function findEarlierReply(network: Network, options: SendOptions, hasSessionEnded: () => boolean) {
  return fetchWriteResult(network, options, INQUIRY_TIMEOUT_MS, hasSessionEnded).catch((cause) => {
    // As long as the server can't be asked, it mustn't be told either.
    if (isOutcomeUnknown(cause)) {
      throw cause;
    }
  });
}

/** Makes the request anew of what the server has by now. What it doesn't let read stays as it is. */
async function updateActionFromServer(
  network: Network,
  action: Action,
  readFirst: NonNullable<SendOptions['readFirst']>,
  hasSessionEnded: () => boolean,
) {
  return fetchBody(network, withTimeout(readFirst.action, INQUIRY_TIMEOUT_MS))
    .then((known) => (hasSessionEnded() ? action : readFirst.rebase(known)))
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

async function send(network: Network, options: SendOptions, hasSessionEnded: () => boolean) {
  const { action, readFirst, isTriedAgain } = options;
  const reply = isTriedAgain && (await findEarlierReply(network, options, hasSessionEnded));
  if (reply) {
    return reply;
  }
  if (readFirst) {
    // Whoever asks what became of it must know what was really sent.
    options.action = await updateActionFromServer(network, action, readFirst, hasSessionEnded);
  }
  if ((readFirst || isTriedAgain) && hasSessionEnded()) {
    throw new NotExecutedError('The session ended before the request left.');
  }
  return fetchBody(network, options.action);
}

/** What a server may refuse a write with that it has done already. */
const ALREADY_DONE_STATUSES = [400, 404, 409, 410, 422];

/** Whether the server may have done what was asked all the same. To set a value once more is never refused for that. */
function mayHaveSucceeded(error: unknown, { options }: Action): boolean {
  if (error === undefined || error instanceof NotExecutedError) {
    return false;
  }
  // Without a failed reply there was none, or one that nobody could read.
  const { status = 500 } = getErrorResponse(error) ?? {};
  return status >= 500 || (options?.method !== 'PUT' && ALREADY_DONE_STATUSES.includes(status));
}

/** Gives the reply that a failed write would have had, if the server has done it. Otherwise fails as the write did. */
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
      ? new NotExecutedError('The server has not done it.', { cause: error })
      : error;
  }
  return reply;
}

/** Takes the reply through the error handlers, the state, the texts and the callbacks, in this order. */
async function trackRequest(
  tools: RequestTools,
  options: SendOptions,
  body: Promise<unknown>,
  hasSessionEnded: () => boolean,
): Promise<unknown> {
  const { network, handleError, currentUserId, state, texts } = tools;
  const userId = currentUserId();
  const recover = (error: unknown) => {
    const retry = async () => {
      // A request must never be sent again in the name of whoever signed in since.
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
  // The callbacks of a sign-in change the session themselves, so it is compared before they run.
  const isInTime = !hasSessionEnded();
  try {
    if ('error' in outcome) {
      throw outcome.error;
    }
    if (isInTime) {
      options.onData?.(outcome.data);
      state.receive(outcome.data);
      texts.success();
      options.onSuccess?.(outcome.data);
      return outcome.data;
    }
    options.onLateData?.(outcome.data);
  } catch (error) {
    // After a sign-out the store may still hold the member's data, and the failed change with it.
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

/**
 * Settles when all callbacks have run: with the body or the error that they were given, or with nothing when the session
 * had ended.
 */
export function runRequest(tools: RequestTools, given: SendOptions): Promise<unknown> {
  const options = { ...given };
  options.optimistic?.update();
  tools.texts.initialize(options.messaging);
  tools.state.start();
  // Before the request, which may find out that the session is over.
  const hasSessionEnded = createSessionEndCheck(tools.network);
  const body = sendWithCache(
    tools.network,
    options.action,
    () => send(tools.network, options, hasSessionEnded),
    tools.cacheMilliseconds,
  );
  return trackRequest(tools, options, body, hasSessionEnded);
}
