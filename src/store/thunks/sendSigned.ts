import { fetchApi } from '@/api/fetchApi';
import { type Action, fetchBody, getErrorResponse, type Network } from '@/library';
import type { AppThunk } from '../setupStore';
import {
  selectAuthdFetchApi,
  selectIsSessionActive,
  selectSessionId,
  selectToken,
  actions as sessionActions,
} from '../slices/session';

/** Thrown if the session ended before the response arrived. `cause` is undefined if the request was never sent. */
export class SessionEndedError extends Error {
  override name = 'SessionEndedError';
}

const unauthorizedListeners = new Set<() => void>();

/** Calls the listener after each 401 response to a signed-in member. Returns a function that removes the listener. */
export function subscribeToUnauthorized(listener: () => void): () => void {
  unauthorizedListeners.add(listener);
  return () => {
    unauthorizedListeners.delete(listener);
  };
}

/**
 * Sends a request with the token of the current session. Ends an expired session instead, because a screen may send
 * requests before the inactivity timer runs.
 */
export function fetchSigned(
  ...[url, options]: Parameters<Network['fetchApi']>
): AppThunk<ReturnType<Network['fetchApi']>> {
  return async (dispatch, getState) => {
    if (selectToken(getState()) && !selectIsSessionActive(getState()) && !options?.disableAuth) {
      dispatch(sessionActions.setStatus('inactive'));
      throw new SessionEndedError(`The session ended before the request was sent: ${url}`);
    }
    const token = selectToken(getState());
    return selectAuthdFetchApi(getState())(url, options).catch((error) => {
      // Ignores a 401 response to an outdated token, which has been refreshed since the request was sent.
      if (token && token === selectToken(getState()) && getErrorResponse(error)?.status === 401) {
        for (const listener of unauthorizedListeners) {
          listener();
        }
      }
      throw error;
    });
  };
}

function hasFailedBeforeSending(body: PromiseSettledResult<unknown>): boolean {
  return body.status === 'rejected' && body.reason instanceof SessionEndedError;
}

// `sendSigned` and `sendWithoutAccessToken` resolve with the response body, which the caller has to validate.

export function sendSigned<Reply>(action: Action): AppThunk<Promise<Reply>> {
  return async (dispatch, getState) => {
    const currentSession = () => selectSessionId(getState());
    const session = currentSession();
    const fetchApi: Network['fetchApi'] = (...request) => dispatch(fetchSigned(...request));
    const [body] = await Promise.allSettled([fetchBody({ fetchApi, currentSession }, action)]);
    if (currentSession() !== session && !hasFailedBeforeSending(body)) {
      throw new SessionEndedError(`The session ended before the response was received: ${action.url}`, {
        cause: 'late reply',
      });
    }
    if (body.status === 'rejected') {
      throw body.reason;
    }
    return body.value as Reply;
  };
}

export function sendWithoutAccessToken<Reply>({ url, options }: Action): AppThunk<Promise<Reply>> {
  return async () => (await (await fetchApi(url, options)).json()) as Reply;
}
