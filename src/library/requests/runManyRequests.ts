import type { Action } from './action';
import { fetchBody } from './fetchBody';
import type { Network } from './network';
import { findResultOfFailedWrite } from './runRequest';
import type { Inquiry, Messaging } from './sendOptions';
import { createSessionEndCheck } from './session';
import type { MessagingFunctions } from './useMessaging';
import type { RequestFunctions } from './useRequest';

export interface SendAllOptions {
  actions: Action[];
  /** For writes: finds out the outcome of each action after a lost response, in the order of `actions`. */
  whenInDoubt?: Inquiry[];
  messaging?: Messaging;
  /** Called if any request succeeded, with the response bodies in the order of `actions`, or null for failures. */
  onData?(results: unknown[]): void;
  /** Called if all requests succeeded. */
  onSuccess?(results: unknown[]): void;
  /** Called if some requests failed and others succeeded. */
  onPartial?(failures: { error: unknown; action: Action }[]): void;
  /** Called if all requests failed, or if another callback threw an error. */
  onError?(): void;
  onFinally?(): void;
}

interface GroupTools {
  network: Network;
  texts: MessagingFunctions;
  /** State setters for each request. Requests beyond the length of this array aren't sent. */
  states: RequestFunctions[];
}

async function sendOne(
  network: Network,
  state: RequestFunctions,
  action: Action,
  whenInDoubt?: Inquiry,
): Promise<unknown> {
  const hasSessionEnded = createSessionEndCheck(network);
  state.start();
  const body = fetchBody(network, action).catch((error) =>
    findResultOfFailedWrite(network, { action, whenInDoubt }, error, hasSessionEnded),
  );
  const [outcome] = await Promise.allSettled([body]);
  if (!hasSessionEnded()) {
    if (outcome.status === 'fulfilled') {
      state.receive(outcome.value);
    } else {
      state.fail(outcome.reason);
    }
    state.finish();
  }
  return body;
}

function reportGroupResult(
  { texts }: GroupTools,
  options: SendAllOptions,
  outcomes: PromiseSettledResult<unknown>[],
): void {
  const results = outcomes.map((outcome) => (outcome.status === 'fulfilled' ? outcome.value : null));
  const failures = options.actions.flatMap((action, index) => {
    const outcome = outcomes[index];
    return outcome?.status === 'rejected' ? [{ error: outcome.reason, action }] : [];
  });
  if (failures.length === 0) {
    options.onData?.(results);
    options.onSuccess?.(results);
    texts.success();
  } else if (failures.length < options.actions.length) {
    options.onData?.(results);
    options.onPartial?.(failures);
    texts.partial();
  } else {
    options.onError?.();
    texts.error();
  }
}

/** Sends requests in parallel and reports them as one. Doesn't use the error handlers or the cache. */
export async function runManyRequests(tools: GroupTools, options: SendAllOptions): Promise<void> {
  const { network, states, texts } = tools;
  const { actions, whenInDoubt, messaging, onError, onFinally } = options;
  const hasSessionEnded = createSessionEndCheck(network);
  texts.initialize(messaging);
  const outcomes = await Promise.allSettled(
    actions.map(async (action, slot) => {
      const state = states[slot];
      if (!state) {
        throw new Error(`Number of actions (${actions.length}) exceeds preset limit (${states.length})`);
      }
      return sendOne(network, state, action, whenInDoubt?.[slot]);
    }),
  );
  try {
    if (!hasSessionEnded()) {
      reportGroupResult(tools, options, outcomes);
    }
  } catch (error) {
    console.warn('Exception while reporting requests', error);
    onError?.();
    texts.error();
  } finally {
    onFinally?.();
  }
}
