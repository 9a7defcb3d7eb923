import type { Action } from './action';
import type { HandleError } from './errorHandlers';
import type { Network } from './network';
import { sendThroughCache } from './requestCache';
import type { SendOptions } from './sendOptions';
import type { MessagingFunctions } from './useMessaging';
import type { RequestFunctions } from './useRequest';

/** What a request hook lends to each of its requests. */
export interface RequestTools {
  network: Network;
  cacheMilliseconds: number | undefined;
  handleError: HandleError;
  state: RequestFunctions;
  texts: MessagingFunctions;
}

async function fetchBody(network: Network, { url, options = {} }: Action): Promise<unknown> {
  const reply = await network.fetchApi(url, options);
  return options.isJsonResponse === false ? undefined : reply.json();
}

/**
 * Remembers whose session it is. The returned function tells whether that session has since ended: what still arrives
 * for it belongs to nobody who is looking at the screen.
 */
export function watchSession(network: Network): () => boolean {
  const session = network.currentSession?.();
  return () => network.currentSession?.() !== session;
}

/**
 * Takes the reply through the error handlers, the state, the texts and the callbacks, in this order. Resolves with
 * whether it came in time for its session.
 */
async function followRequest(tools: RequestTools, options: SendOptions, body: Promise<unknown>): Promise<boolean> {
  const { network, handleError, state, texts } = tools;
  const hasSessionEnded = watchSession(network);
  const recover = (error: unknown) => {
    // A request must never be sent again in the name of whoever signed in since.
    const retry = () => (hasSessionEnded() ? Promise.reject(error) : fetchBody(network, options.action));
    return hasSessionEnded() ? undefined : handleError(error, options, retry);
  };
  const outcome = await body.catch(recover).then(
    (data) => ({ data }),
    (error: unknown) => ({ error }),
  );
  // The callbacks of a sign-in change the session themselves, so it is compared before they run.
  const isInTime = !hasSessionEnded();
  try {
    if (!isInTime) {
      state.forget();
    } else if ('error' in outcome) {
      throw outcome.error;
    } else {
      options.onData?.(outcome.data);
      state.receive(outcome.data);
      texts.success();
      options.onSuccess?.(outcome.data);
    }
  } catch (error) {
    state.fail(error);
    options.optimistic?.rollback();
    texts.error();
    options.onError?.(error, texts.setErrorMessage);
  } finally {
    state.finish();
    options.onFinally?.();
  }
  return isInTime;
}

/**
 * `ended` settles when all callbacks have run. `result` settles after it, with the first attempt's body or error, or
 * with nothing when the session had ended.
 */
export function runRequest(tools: RequestTools, options: SendOptions) {
  options.optimistic?.update();
  tools.texts.initialize(options.messaging);
  tools.state.start();
  const body = sendThroughCache(options.action, tools.cacheMilliseconds, () =>
    fetchBody(tools.network, options.action),
  );
  const ended = followRequest(tools, options, body);
  return { ended, result: ended.then((isInTime) => (isInTime ? body : undefined)) };
}
