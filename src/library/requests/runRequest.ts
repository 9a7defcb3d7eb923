import type { Action } from './action';
import type { HandleError } from './errorHandlers';
import type { Network } from './network';
import { sendThroughCache } from './requestCache';
import type { SendOptions } from './sendOptions';
import type { MessagingFunctions } from './useMessaging';
import type { RequestFunctions } from './useRequest';

/** What a request hook lends to each of its requests. */
export interface RequestTools {
  /** Reads the newest, so that a request sent again carries the newest credentials. */
  getNetwork(): Network;
  cacheMilliseconds: number | undefined;
  handleError: HandleError;
  state: RequestFunctions;
  texts: MessagingFunctions;
}

export async function fetchBody(network: Network, { url, options = {} }: Action): Promise<unknown> {
  const reply = await network.fetchApi(url, options);
  return options.isJsonResponse === false ? undefined : reply.json();
}

/**
 * Remembers who is signed in. The returned function tells whether that session has since ended: what still arrives
 * for it belongs to nobody who is looking at the screen.
 */
export function watchSession(network: Network): () => boolean {
  const session = network.currentSession?.();
  return () => session !== undefined && network.currentSession?.() !== session;
}

/** Takes the reply through the error handlers, the state, the texts and the callbacks, in this order. */
async function followRequest(tools: RequestTools, options: SendOptions, body: Promise<unknown>): Promise<void> {
  const { getNetwork, handleError, state, texts } = tools;
  const hasSessionEnded = watchSession(getNetwork());
  const recover = (error: unknown) => {
    // A request must never be sent again in the name of whoever signed in since.
    const retry = () => (hasSessionEnded() ? Promise.reject(error) : fetchBody(getNetwork(), options.action));
    return hasSessionEnded() ? undefined : handleError(error, options, retry);
  };
  try {
    const data = await body.catch(recover);
    if (hasSessionEnded()) {
      return;
    }
    options.onData?.(data);
    state.receive(data);
    texts.success();
    options.onSuccess?.(data);
  } catch (error) {
    if (hasSessionEnded()) {
      return;
    }
    state.fail(error);
    options.optimistic?.rollback();
    texts.error();
    options.onError?.(error, texts.setErrorMessage);
  } finally {
    state.finish();
    options.onFinally?.();
  }
}

/** `body` is the first attempt, as it came; `ended` settles when all callbacks have run. */
export function runRequest(
  tools: RequestTools,
  options: SendOptions,
): { body: Promise<unknown>; ended: Promise<void> } {
  tools.texts.initialize(options.messaging);
  tools.state.start();
  options.optimistic?.update();
  const body = sendThroughCache(options.action, tools.cacheMilliseconds, () =>
    fetchBody(tools.getNetwork(), options.action),
  );
  return { body, ended: followRequest(tools, options, body) };
}
