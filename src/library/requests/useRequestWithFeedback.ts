import { useCallback, useRef } from 'react';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';
import { type HandleError, useErrorHandling } from './errorHandlers';
import { runRequest, watchSession } from './runRequest';
import type { SendOptions } from './sendOptions';
import { useMessaging } from './useMessaging';
import { useRequest } from './useRequest';

export interface RequestHookOptions {
  /**
   * What becomes of a `send` while the hook's request is running.
   * - "drop", for polling and buttons: it sends nothing and calls nothing.
   * - "keepNewest", for what a member types: the newest one waits and goes out when the running one has ended.
   */
  whileBusy?: 'drop' | 'keepNewest';
}

/**
 * Resolves with the parsed body, or with nothing when the send was dropped. Rejects with the first attempt's error,
 * also when a handler then recovered the request: who wants to know the outcome passes callbacks.
 */
export type Send = <Data>(options: SendOptions<Data>) => Promise<Data | undefined>;

interface WaitingSend {
  start(): void;
  drop(): void;
}

function useRequestHook(handleError: HandleError, { whileBusy = 'drop' }: RequestHookOptions) {
  const { loading, data, error, status, ...state } = useRequest();
  const { successMessage, errorMessage, ...texts } = useMessaging();
  const network = useLibrary('network');
  const cacheMilliseconds = useLibrary('config').network.cache.ttlMilliseconds;
  const latest = useReferenceTo({ loading, whileBusy, network, cacheMilliseconds, handleError, state, texts });
  const isRunning = useRef(false);
  const waiting = useRef<WaitingSend>(null);

  const sendNow = useCallback(
    (options: SendOptions) => {
      isRunning.current = true;
      const getNetwork = () => latest.current.network;
      const { body, ended } = runRequest({ ...latest.current, getNetwork }, options);
      ended.finally(() => {
        isRunning.current = false;
        const next = waiting.current;
        waiting.current = null;
        next?.start();
      });
      return body;
    },
    [latest],
  );

  const sendWhenFree = useCallback(
    (options: SendOptions) =>
      new Promise<unknown>((resolve) => {
        const hasSessionEnded = watchSession(latest.current.network);
        waiting.current?.drop();
        waiting.current = {
          start: () => resolve(hasSessionEnded() ? undefined : sendNow(options)),
          drop: () => resolve(undefined),
        };
      }),
    [latest, sendNow],
  );

  const send = useCallback(
    (options: SendOptions) => {
      const isDropped = latest.current.whileBusy === 'drop' && latest.current.loading;
      const mustWait = latest.current.whileBusy === 'keepNewest' && isRunning.current;
      if (isDropped) {
        return Promise.resolve(undefined);
      }
      const body = mustWait ? sendWhenFree(options) : sendNow(options);
      // Whoever follows the callbacks needn't await the promise, so its failure is never a stray one.
      body.catch(() => {});
      return body;
    },
    [latest, sendNow, sendWhenFree],
  );

  // A reply gets its type from the callbacks of whoever knows the request.
  return useObjectMemo({ send: send as Send, successMessage, errorMessage, loading, data, error, status });
}

/** Sends one request at a time. Its failures go to the registered error handlers first. */
export function useRequestWithFeedback(options: RequestHookOptions = {}) {
  return useRequestHook(useErrorHandling(), options);
}

async function passOn(error: unknown): Promise<never> {
  throw error;
}

/** The same for the requests that the error handlers themselves depend on. */
export function useRequestWithoutErrorHandling(options: RequestHookOptions = {}) {
  return useRequestHook(passOn, options);
}
