import { useCallback, useEffect, useState } from 'react';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';
import type { Action } from './action';
import { watchSession } from './runRequest';
import type { Messaging } from './sendOptions';
import { useMessaging } from './useMessaging';
import { createRequestFunctions, IDLE_REQUEST } from './useRequest';

export interface SendAllOptions {
  actions: Action[];
  messaging?: Messaging;
  /** Called when any succeeded, with the bodies in the order of the actions and null for each failure. */
  onData?(results: unknown[]): void;
  /** Called when all succeeded. */
  onSuccess?(results: unknown[]): void;
  /** Called when some failed. */
  onPartial?(failures: { error: unknown; action: Action }[]): void;
  /** Called when all failed. */
  onError?(): void;
  onFinally?(): void;
}

/** Sends up to `count` requests side by side and reports them as one. They pass no error handlers and no cache. */
export function useManyRequestsWithFeedback(count: number) {
  const { successMessage, errorMessage, ...texts } = useMessaging();
  const latest = useReferenceTo({ network: useLibrary('network'), texts, count });
  const [requests, setRequests] = useState(() => Array(count).fill(IDLE_REQUEST));

  useEffect(() => {
    setRequests((current) => (current.length === count ? current : Array(count).fill(IDLE_REQUEST)));
  }, [count]);

  const sendAll = useCallback(
    async ({ actions, messaging, onData, onSuccess, onPartial, onError, onFinally }: SendAllOptions) => {
      const { network, texts, count } = latest.current;
      const hasSessionEnded = watchSession(network);

      const sendInSlot = async ({ url, options = {} }: Action, slot: number) => {
        if (slot >= count) {
          throw new Error(`Number of actions (${actions.length}) exceeds preset limit (${count})`);
        }
        const state = createRequestFunctions((changes) =>
          setRequests((current) =>
            current.map((request, index) => (index === slot ? { ...request, ...changes } : request)),
          ),
        );
        state.start();
        try {
          const data = await (await network.fetchApi(url, options)).json();
          state.receive(data);
          return data;
        } catch (error) {
          state.fail(error);
          throw error;
        } finally {
          state.finish();
        }
      };

      texts.initialize(messaging);
      const outcomes = await Promise.allSettled(actions.map(sendInSlot));
      const results = outcomes.map((outcome) => (outcome.status === 'fulfilled' ? outcome.value : null));
      const failures = outcomes.flatMap((outcome, index) => {
        const action = actions[index];
        return outcome.status === 'rejected' && action ? [{ error: outcome.reason, action }] : [];
      });
      try {
        if (hasSessionEnded()) {
          return;
        }
        if (failures.length === 0) {
          onData?.(results);
          onSuccess?.(results);
          texts.success();
        } else if (failures.length === actions.length) {
          onError?.();
          texts.error();
        } else {
          onData?.(results);
          onPartial?.(failures);
          texts.partial();
        }
      } finally {
        onFinally?.();
      }
    },
    [latest],
  );

  const loading = requests.some((request) => request.loading);
  return useObjectMemo({ sendAll, successMessage, errorMessage, requests, loading });
}
