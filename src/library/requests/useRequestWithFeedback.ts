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
   * What becomes of a `send` while the hook's request is running.
   * - "drop", for polling and buttons: it sends nothing and calls nothing.
   * - "keepNewest", for what a member types: the newest one for each address waits and goes out when the hook is free.
   * - "sendBeside", for what is urgent and concerns another record each time: it goes out at once.
   */
  whileBusy?: 'drop' | 'keepNewest' | 'sendBeside';
}

/**
 * Settles when all callbacks have run: with the parsed body, also when a handler had to recover the request, with the
 * error that remained, or with nothing when the send was dropped or its session has ended.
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
      // A handler may have changed by the time the request fails.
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
      // Whoever follows the callbacks needn't await the promise, so its failure is never a stray one.
      result.catch(() => {});
      return result;
    },
    [latest, waitingSends, sendNow],
  );

  // A reply gets its type from the callbacks of whoever knows the request.
  return useObjectMemo({ send: send as Send, successMessage, errorMessage, loading, data, error, status });
}

/** Sends one request at a time. Its failures go to the registered error handlers first. */
export function useRequestWithFeedback(options: RequestHookOptions = {}) {
  return useSendRequest(useErrorHandling(), options);
}

async function rethrow(error: unknown): Promise<never> {
  throw error;
}

/** The same for the requests that the error handlers themselves depend on. */
export function useRequestWithoutErrorHandling(options: RequestHookOptions = {}) {
  return useSendRequest(rethrow, options);
}
