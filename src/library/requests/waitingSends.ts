import type { Network } from './network';
import type { SendOptions } from './sendOptions';
import { createSessionEndCheck } from './session';

interface QueuedRequest {
  options: SendOptions;
  hasSessionEnded(): boolean;
  settle(result: unknown): void;
}

/** Two sends to one address mean the same thing, whatever their queries say. */
function getUrl({ action }: SendOptions): string {
  return `${action.options?.method ?? 'GET'} ${action.url.split('?')[0]}`;
}

/** Keeps the newest send for each address until its hook is free. One that waits in vain resolves with nothing. */
export function createRequestQueue() {
  const sends = new Map<string, QueuedRequest>();
  // Asynchronous, so that a callback that throws fails its own send and no other.
  const callOnFinally = async ({ onFinally }: SendOptions) => onFinally?.();
  const drop = ({ options, settle }: QueuedRequest) => settle(callOnFinally(options));
  return {
    add(network: Network, options: SendOptions): Promise<unknown> {
      const replaced = sends.get(getUrl(options));
      const result = new Promise<unknown>((settle) => {
        sends.set(getUrl(options), { options, hasSessionEnded: createSessionEndCheck(network), settle });
      });
      if (replaced) {
        drop(replaced);
      }
      return result;
    },
    /** Sends the first that still has its session. */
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
