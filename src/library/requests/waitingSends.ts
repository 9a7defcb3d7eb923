import type { Network } from './network';
import type { SendOptions } from './sendOptions';
import { createSessionEndCheck } from './session';

interface QueuedRequest {
  options: SendOptions;
  hasSessionEnded(): boolean;
  settle(result: unknown): void;
}

/** Returns the method and the URL without its query. Of the requests with the same key, only the latest is kept. */
function getRequestKey({ action }: SendOptions): string {
  return `${action.options?.method ?? 'GET'} ${action.url.split('?')[0]}`;
}

/** Creates a queue that keeps the latest request for each URL. A request that is never sent resolves with undefined. */
export function createRequestQueue() {
  const sends = new Map<string, QueuedRequest>();
  // Asynchronous, so that an exception in `onFinally` only rejects the promise of that request.
  const callOnFinally = async ({ onFinally }: SendOptions) => onFinally?.();
  const drop = ({ options, settle }: QueuedRequest) => settle(callOnFinally(options));
  return {
    add(network: Network, options: SendOptions): Promise<unknown> {
      const replaced = sends.get(getRequestKey(options));
      const result = new Promise<unknown>((settle) => {
        sends.set(getRequestKey(options), { options, hasSessionEnded: createSessionEndCheck(network), settle });
      });
      if (replaced) {
        drop(replaced);
      }
      return result;
    },
    /** Sends the first queued request whose session hasn't ended. */
    sendNext(send: (options: SendOptions) => Promise<unknown>): void {
      for (const [address, next] of sends) {
        sends.delete(address);
        if (!next.hasSessionEnded()) {
          next.settle(send(next.options));
          return;
        }
        drop(next);
      }
    },
  };
}
