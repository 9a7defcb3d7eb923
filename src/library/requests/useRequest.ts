import { useSessionScopedState } from './session';

export const REQUEST_STATUS = { idle: 'idle', loading: 'loading', success: 'success', error: 'error' } as const;

export type RequestStatus = keyof typeof REQUEST_STATUS;

export interface RequestState {
  /** True from the start of a request until its `onSuccess` or `onError` callback has run. */
  loading: boolean;
  /** Response body of the last successful request. Reset to an empty object when a request starts. */
  data: unknown;
  /** Error of the last failed request. A successful request doesn't reset it. */
  error: unknown;
  status: RequestStatus;
}

export const IDLE_REQUEST: RequestState = { loading: false, data: {}, error: null, status: REQUEST_STATUS.idle };

export function createRequestStateSetters(change: (changes: Partial<RequestState>) => void) {
  return {
    start: () => change({ loading: true, data: {}, status: REQUEST_STATUS.loading }),
    receive: (data: unknown) => change({ data, status: REQUEST_STATUS.success }),
    fail: (error: unknown) => change({ error, status: REQUEST_STATUS.error }),
    finish: () => change({ loading: false }),
  };
}

export type RequestFunctions = ReturnType<typeof createRequestStateSetters>;

/** Returns the state of a request and its setters. The state is reset when the session ends. */
export function useRequest(): RequestState & RequestFunctions {
  const [state, setState] = useSessionScopedState(IDLE_REQUEST);
  const functions = createRequestStateSetters((changes) => setState((current) => ({ ...current, ...changes })));
  return { ...state, ...functions };
}
