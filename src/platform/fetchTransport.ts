import type { HttpReply, HttpRequest, SendHttp } from './http.types';

/** No reply arrived, so whether the server acted on the request is unknown. */
class NoReplyError extends Error {
  readonly reason: 'timeout' | 'connection';

  constructor(reason: 'timeout' | 'connection', options?: ErrorOptions) {
    super(reason === 'timeout' ? 'The server did not answer in time.' : 'The server could not be reached.', options);
    this.name = 'NoReplyError';
    this.reason = reason;
  }
}

/** The body is read within the time-out, so a reply that stops half-way counts as none. */
async function receive(request: HttpRequest, headers: Record<string, string>, signal: AbortSignal): Promise<HttpReply> {
  const { url, method, body } = request;
  const response = await fetch(url, {
    method,
    headers,
    body,
    signal,
    credentials: 'omit',
    cache: 'no-store',
    // Whoever a redirect leads to must not see the member's token.
    redirect: 'manual',
  });
  const bodyString = await response.text();
  return {
    status: response.status,
    url,
    headers: Object.fromEntries(response.headers.entries()),
    bodyString,
    json: async () => JSON.parse(bodyString),
  };
}

export function createFetchTransport(
  adaptHeaders: (headers: HttpRequest['headers']) => HttpRequest['headers'],
): SendHttp {
  return async (request) => {
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), request.timeoutMs);
    try {
      return await receive(request, adaptHeaders(request.headers), abort.signal);
    } catch (cause) {
      throw new NoReplyError(abort.signal.aborted ? 'timeout' : 'connection', { cause });
    } finally {
      clearTimeout(timer);
    }
  };
}
