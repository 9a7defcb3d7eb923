import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { type Action, type ApiError, getApiError, getErrorResponse, useRequestWithFeedback } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId, type TokenResponse } from '@/store/slices/session';

/** The new tokens, already stored, or the server's error. Both are undefined after a cancelled sign-in. */
export interface GrantOutcome {
  data?: TokenResponse;
  error?: ApiError;
  /** The HTTP status of the error response, if there was one. */
  status?: number;
}

type ApplyTokens = (reply: TokenResponse) => void;

/**
 * Requests tokens and applies them. `send` never rejects. Calls during a request of the same session share its outcome,
 * because a refresh token is rejected the second time.
 */
export function useRequestTokens() {
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const store = useStore<RootState>();
  const running = useRef<{ session: string; outcome: Promise<GrantOutcome> }>(undefined);

  const send = useCallback(
    (action: Action, apply: ApplyTokens, onLateData?: (reply: TokenResponse) => void) => {
      const request = async (): Promise<GrantOutcome> => {
        try {
          const reply = await sendRequest<TokenResponse>({ action, onLateData });
          if (reply !== undefined) {
            apply(reply);
          }
          return { data: reply };
        } catch (error) {
          return { error: await getApiError(error), status: getErrorResponse(error)?.status };
        }
      };
      const session = selectSessionId(store.getState());
      if (running.current?.session === session) {
        return running.current.outcome;
      }
      const outcome = request().finally(() => {
        if (running.current?.outcome === outcome) {
          running.current = undefined;
        }
      });
      running.current = { session, outcome };
      return outcome;
    },
    [sendRequest, store],
  );
  return { send, loading };
}
