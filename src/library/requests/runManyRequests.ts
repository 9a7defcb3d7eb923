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
  /** For writes, in the order of the actions: each is asked after when its answer gets lost. */
  whenInDoubt?: Inquiry[];
  messaging?: Messaging;
  /** Called when any succeeded, with the bodies in the order of the actions and null for each failure. */
  onData?(results: unknown[]): void;
  /** Called when all succeeded. */
  onSuccess?(results: unknown[]): void;
  /** Called when some failed. */
  onPartial?(failures: { error: unknown; action: Action }[]): void;
  /** Called when all failed, or when another callback threw. */
  onError?(): void;
  onFinally?(): void;
}

/** What the hook lends to each group of requests. */
interface GroupTools {
  network: Network;
  texts: MessagingFunctions;
  /** The state of each request that the hook has room for. */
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

function showGroupToast(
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

/** Sends requests side by side and reports them as one. They pass no error handlers and no cache. */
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
      showGroupToast(tools, options, outcomes);
    }
  } catch (error) {
    console.warn('Exception while reporting requests', error);
    onError?.();
    texts.error();
  } finally {
    onFinally?.();
  }
}
