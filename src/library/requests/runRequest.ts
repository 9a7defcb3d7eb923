import type { HandleError } from './errorHandlers';
import { fetchBody } from './fetchBody';
import type { Network } from './network';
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
      return hasSessionEnded() ? Promise.reject(error) : fetchBody(network, options.action);
    };
    return hasSessionEnded() ? Promise.reject(error) : handleError(error, options, retry);
  };
  const outcome = await body.catch(recover).then(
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
      texts.error({ isRead: (options.action.options?.method ?? 'GET') === 'GET' });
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
export function runRequest(tools: RequestTools, options: SendOptions): Promise<unknown> {
  options.optimistic?.update();
  tools.texts.initialize(options.messaging);
  tools.state.start();
  // Before the request, which may find out that the session is over.
  const hasSessionEnded = watchSession(tools.network);
  const body = sendThroughCache(options.action, tools.cacheMilliseconds, () =>
    fetchBody(tools.network, options.action),
  );
  return followRequest(tools, options, body, hasSessionEnded);
}
