import { useCallback, useRef } from 'react';
import { type Action, type ApiError, GENERIC_API_ERROR, getApiError, useRequestWithFeedback } from '@/library';
import type { TokenResponse } from '@/store/slices/session';

/** Either the tokens, which have been applied, or what the server said instead. */
export type GrantOutcome = { data: TokenResponse; error?: undefined } | { data?: undefined; error: ApiError };

type ApplyTokens = (reply: TokenResponse) => Promise<void> | void;

/**
 * Asks for tokens and applies them. `send` never rejects. While a request is running every further one shares its
 * outcome, because a refresh token that is sent twice would be refused the second time.
 */
export function useTokenGrant() {
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const running = useRef<Promise<GrantOutcome>>(undefined);

  const send = useCallback(
    (action: Action, apply: ApplyTokens) => {
      const request = async (): Promise<GrantOutcome> => {
        try {
          const reply = await sendRequest<TokenResponse>({ action });
          if (!reply) {
            // Somebody else signed in or out meanwhile, so it was dropped.
            return { error: GENERIC_API_ERROR };
          }
          await apply(reply);
          return { data: reply };
        } catch (error) {
          return { error: await getApiError(error) };
        }
      };
      running.current ??= request().finally(() => {
        running.current = undefined;
      });
      return running.current;
    },
    [sendRequest],
  );
  return { send, loading };
}
