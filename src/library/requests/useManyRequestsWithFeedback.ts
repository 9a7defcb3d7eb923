import { useCallback } from 'react';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';
import { runManyRequests, type SendAllOptions } from './runManyRequests';
import { useSessionScopedState } from './session';
import { useMessaging } from './useMessaging';
import { createRequestStateSetters, IDLE_REQUEST, type RequestState } from './useRequest';

/** Returns a function that sends up to `count` requests in parallel, with a shared message and loading state. */
export function useManyRequestsWithFeedback(count: number) {
  const { successMessage, errorMessage, ...texts } = useMessaging();
  const idleRequests: RequestState[] = Array(count).fill(IDLE_REQUEST);
  const [requests, changeRequests] = useSessionScopedState(idleRequests);
  // Updated during the render, because an effect of the screen may already send the new number of requests.
  if (requests.length !== count) {
    changeRequests(() => idleRequests);
  }

  const states = requests.map((_, slot) =>
    createRequestStateSetters((changes) =>
      changeRequests((current) =>
        current.map((request, index) => (index === slot ? { ...request, ...changes } : request)),
      ),
    ),
  );
  const tools = useReferenceTo({ network: useLibrary('network'), texts, states });
  const sendAll = useCallback(
    (options: SendAllOptions) => {
      runManyRequests(tools.current, options);
    },
    [tools],
  );

  const loading = requests.some((request) => request.loading);
  return useObjectMemo({ sendAll, successMessage, errorMessage, requests, loading });
}
