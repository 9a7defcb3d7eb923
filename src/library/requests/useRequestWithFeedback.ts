import { useCallback, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { selectUser } from '../entities/user/selectors';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';
import { type HandleError, useErrorHandling } from './errorHandlers';
import { runRequest } from './runRequest';
import type { SendOptions } from './sendOptions';
import { useMessaging } from './useMessaging';
import { useRequest } from './useRequest';
import { createRequestQueue } from './waitingSends';

export interface RequestHookOptions {
  /**
   * What `send` does while another request of this hook is in flight:
   * - "drop", for polling and buttons: ignores the new request without calling its callbacks.
   * - "keepNewest", for text input: queues the latest request for each URL.
   * - "sendBeside", for urgent requests about different records: sends the new request immediately.
   */
  whileBusy?: 'drop' | 'keepNewest' | 'sendBeside';
}

/**
 * Sends a request. The promise settles after all callbacks, with the parsed body or the final error. It resolves with
 * undefined if the request was dropped or the session has ended.
 */
type Send = <Data>(options: SendOptions<Data>) => Promise<Data | undefined>;

function useSendRequest(handleError: HandleError, { whileBusy = 'drop' }: RequestHookOptions) {
  const { loading, data, error, status, ...state } = useRequest();
  const { successMessage, errorMessage, ...texts } = useMessaging();
  const network = useLibrary('network');
  const store = useStore<Parameters<typeof selectUser>[0]>();
  const currentUserId = () => selectUser(store.getState())?.id;
  const cacheMilliseconds = useLibrary('config').network.cache.ttlMilliseconds;
  const latest = useReferenceTo({
    loading,
    whileBusy,
    handleError,
    tools: { network, cacheMilliseconds, currentUserId, state, texts },
  });
  const runningCount = useRef(0);
  const [waitingSends] = useState(createRequestQueue);

  const sendNow = useCallback(
    (options: SendOptions) => {
      // The error handler may have changed by the time the request fails.
      const handleError: HandleError = (...failure) => latest.current.handleError(...failure);
      const result = runRequest({ ...latest.current.tools, handleError }, options);
      runningCount.current += 1;
      const end = () => {
        runningCount.current -= 1;
        waitingSends.sendNext(sendNow);
      };
      result.then(end, end);
      return result;
    },
    [latest, waitingSends],
  );

  const send = useCallback(
    (options: SendOptions) => {
      const { whileBusy, loading, tools } = latest.current;
      const isRunning = runningCount.current > 0;
      if (whileBusy === 'drop' && loading && isRunning) {
        return Promise.resolve(undefined);
      }
      const mustWait = whileBusy === 'keepNewest' && isRunning;
      const result = mustWait ? waitingSends.add(tools.network, options) : sendNow(options);
      // Prevents an unhandled rejection if the caller only uses the callbacks.
      result.catch(() => {});
      return result;
    },
    [latest, waitingSends, sendNow],
  );

  // Typed as `Send`, because the callbacks in `options` determine the type of the response.
  return useObjectMemo({ send: send as Send, successMessage, errorMessage, loading, data, error, status });
}

/** Returns a function that sends requests, with their state and messages. Uses the registered error handlers. */
export function useRequestWithFeedback(options: RequestHookOptions = {}) {
  return useSendRequest(useErrorHandling(), options);
}

async function rethrow(error: unknown): Promise<never> {
  throw error;
}

/** Like `useRequestWithFeedback`, but without the error handlers, for requests that these handlers send themselves. */
export function useRequestWithoutErrorHandling(options: RequestHookOptions = {}) {
  return useSendRequest(rethrow, options);
}
