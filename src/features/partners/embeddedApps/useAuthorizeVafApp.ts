/*
 * Offers the requests for an embedded app's access token and signed URL as hooks with a `send`
 * function and a request state. The token takes two requests in a fixed order, whose states are
 * merged into one.
 */
import { useCallback } from 'react';
import { useDeepEqualMemo, useObjectMemo, useStoredRequest } from '@/library';
import { API, readAuthorization, readSignedApp, readToken, type SignedApp } from './api';
import { createPkcePair } from './pkce';

/** Returns a request for an embedded app's access token, which fails if the member hasn't granted access. */
export function useAuthorizeVafApp() {
  const grant = useStoredRequest({ action: API.findGrant });
  const exchange = useStoredRequest({ action: API.exchangeCode });
  const { sendAsync: findGrant } = grant;
  const { sendAsync: exchangeCode } = exchange;

  const send = useCallback(
    async (clientId: string): Promise<{ token: string; code: string }> => {
      // The pair lives for one call: the challenge goes out with the lookup, and the exchange
      // proves its origin with the verifier.
      const { verifier, challenge } = createPkcePair();
      const { code } = readAuthorization(await findGrant(clientId, challenge)).authorization;
      const { token } = readToken(await exchangeCode(clientId, code, verifier));
      return { token, code };
    },
    [findGrant, exchangeCode],
  );

  // An error in either request outranks loading. Otherwise the exchange's status counts once it
  // has left `idle`, and the grant's status before that.
  const statuses = [grant.status, exchange.status];
  const latestStatus = exchange.status === 'idle' ? grant.status : exchange.status;
  return useObjectMemo({
    send,
    loading: grant.loading || exchange.loading,
    error: grant.error ?? exchange.error,
    data: useDeepEqualMemo({ ...Object(exchange.data), ...Object(grant.data) }),
    status: (['error', 'loading'] as const).find((status) => statuses.includes(status)) ?? latestStatus,
  });
}

/**
 * `send` resolves to the checked reply, whereas `data` is passed on as the request stored it.
 */
export function useSignedUrlRequest() {
  const { sendAsync, loading, data, error, status } = useStoredRequest({ action: API.fetchSignedUrl });
  const send = useCallback(
    async (clientId: string): Promise<SignedApp> => readSignedApp(await sendAsync(clientId)),
    [sendAsync],
  );
  return useObjectMemo({ send, loading, data, error, status });
}
