import { useStateOfSession } from './session';

export const REQUEST_STATUS = { idle: 'idle', loading: 'loading', success: 'success', error: 'error' } as const;

export type RequestStatus = keyof typeof REQUEST_STATUS;

export interface RequestState {
  /** True from the start of a send until all its callbacks have run. */
  loading: boolean;
  /** The body of the last success; an empty record from each start on. */
  data: unknown;
  /** The last failure, kept through later successes. */
  error: unknown;
  status: RequestStatus;
}

export const IDLE_REQUEST: RequestState = { loading: false, data: {}, error: null, status: REQUEST_STATUS.idle };

/** The steps of one request, each as the change that it makes to the request's state. */
export function createRequestStateSetters(change: (changes: Partial<RequestState>) => void) {
  return {
    start: () => change({ loading: true, data: {}, status: REQUEST_STATUS.loading }),
    receive: (data: unknown) => change({ data, status: REQUEST_STATUS.success }),
    fail: (error: unknown) => change({ error, status: REQUEST_STATUS.error }),
    finish: () => change({ loading: false }),
  };
}

export type RequestFunctions = ReturnType<typeof createRequestStateSetters>;

/** The state of one request, which ends with the session. */
export function useRequest(): RequestState & RequestFunctions {
  const [state, setState] = useStateOfSession(IDLE_REQUEST);
  const functions = createRequestStateSetters((changes) => setState((current) => ({ ...current, ...changes })));
  return { ...state, ...functions };
}
