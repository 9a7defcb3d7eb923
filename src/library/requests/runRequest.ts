import type { Action } from './action';
import type { HandleError } from './errorHandlers';
import { fetchBody } from './fetchBody';
import type { Network } from './network';
import { findFailedReply, isAnswerLost, isAtWork, NotDoneError } from './ResponseError';
import { sendThroughCache } from './requestCache';
import type { SendOptions } from './sendOptions';
import { watchSession } from './session';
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
const ASIDE_MS = 10_000;
const ASIDE_AFTER_REFUSAL_MS = 3_000;

function limit({ url, options }: Action, timeoutMilliseconds: number): Action {
  return { url, options: { ...options, timeoutMilliseconds } };
}

/**
 * Gives the reply that a write would have had, or nothing when the server hasn't done it. The question passes no error handlers,
 * so that nobody is told or asked anything because of it.
 */
async function ask(
  network: Network,
  { action: write, whenInDoubt }: SendOptions,
  patience: number,
  hasSessionEnded: () => boolean,
): Promise<unknown> {
  const known = whenInDoubt && (await fetchBody(network, limit(whenInDoubt.action, patience)));
  if (hasSessionEnded()) {
    throw new NotDoneError('The session ended before the answer came.');
  }
  return whenInDoubt?.findReply(known, write.options?.payload);
}

/** Gives the reply to an earlier try, or nothing when the server hasn't done it or doesn't say. */
async function findEarlierReply(network: Network, options: SendOptions, hasSessionEnded: () => boolean) {
  return ask(network, options, ASIDE_MS, hasSessionEnded).catch((cause) => {
    // As long as the server can't be asked, it mustn't be told either.
    if (isAnswerLost(cause)) {
      throw cause;
    }
  });
}

/** Makes the request anew of what the server has by now. What it doesn't let read stays as it is. */
async function renew(
  network: Network,
  action: Action,
  readFirst: NonNullable<SendOptions['readFirst']>,
  hasSessionEnded: () => boolean,
) {
  return fetchBody(network, limit(readFirst.action, ASIDE_MS))
    .then((known) => (hasSessionEnded() ? action : readFirst.rebase(known)))
    .catch((cause) => {
      if (cause instanceof NotDoneError) {
        throw cause;
      }
      if (isAnswerLost(cause)) {
        throw new NotDoneError('The server can’t be reached.', { cause });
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
    options.action = await renew(network, action, readFirst, hasSessionEnded);
  }
  if ((readFirst || isTriedAgain) && hasSessionEnded()) {
    throw new NotDoneError('The session ended before the request left.');
  }
  return fetchBody(network, options.action);
}

/** What a server may refuse a write with that it has done already. */
const REFUSED_AS_DONE = [400, 404, 409, 410, 422];

/** Whether the server may have done what was asked all the same. To set a value once more is never refused for that. */
function isInDoubt(error: unknown, { options }: Action): boolean {
  if (error === undefined || error instanceof NotDoneError) {
    return false;
  }
  // Without a failed reply there was none, or one that nobody could read.
  const { status = 500 } = findFailedReply(error) ?? {};
  return status >= 500 || (options?.method !== 'PUT' && REFUSED_AS_DONE.includes(status));
}

/** Gives the reply that a failed write would have had, if the server has done it. Otherwise fails as the write did. */
export async function inquire(
  network: Network,
  options: SendOptions,
  error: unknown,
  hasSessionEnded: () => boolean,
): Promise<unknown> {
  if (!options.whenInDoubt || hasSessionEnded() || !isInDoubt(error, options.action)) {
    throw error;
  }
  const patience = findFailedReply(error) && !isAnswerLost(error) ? ASIDE_AFTER_REFUSAL_MS : ASIDE_MS;
  const reply = await ask(network, options, patience, hasSessionEnded).catch(() => {
    throw error;
  });
  if (!reply) {
    throw isAnswerLost(error) && !isAtWork(error)
      ? new NotDoneError('The server has not done it.', { cause: error })
      : error;
  }
  return reply;
}

/** Takes the reply through the error handlers, the state, the texts and the callbacks, in this order. */
async function followRequest(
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
    .catch((error) => inquire(network, options, error, hasSessionEnded))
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
      texts.error({ cause: error, isRead, isUnknown: isAnswerLost(error) });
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
  const hasSessionEnded = watchSession(tools.network);
  const body = sendThroughCache(
    tools.network,
    options.action,
    () => send(tools.network, options, hasSessionEnded),
    tools.cacheMilliseconds,
  );
  return followRequest(tools, options, body, hasSessionEnded);
}
