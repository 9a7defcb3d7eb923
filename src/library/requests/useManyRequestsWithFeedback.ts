import { useCallback, useEffect, useState } from 'react';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import { useLibrary } from '../provider/useLibrary';
import { runManyRequests, type SendAllOptions } from './runManyRequests';
import { useMessaging } from './useMessaging';
import { createRequestFunctions, IDLE_REQUEST } from './useRequest';

/** Sends up to `count` requests as one. */
export function useManyRequestsWithFeedback(count: number) {
  const { successMessage, errorMessage, ...texts } = useMessaging();
  const [requests, setRequests] = useState(() => Array(count).fill(IDLE_REQUEST));

  useEffect(() => {
    setRequests((current) => (current.length === count ? current : Array(count).fill(IDLE_REQUEST)));
  }, [count]);

  const states = requests.map((_, slot) =>
    createRequestFunctions((changes) =>
      setRequests((current) =>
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
