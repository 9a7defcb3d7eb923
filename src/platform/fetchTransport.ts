import type { HttpReply, HttpRequest, SendHttp } from './http.types';

/** A timeout or connection error. The server may have processed the request nevertheless. */
class NoReplyError extends Error {
  readonly reason: 'timeout' | 'connection';

  constructor(reason: 'timeout' | 'connection', options?: ErrorOptions) {
    super(reason === 'timeout' ? 'The server did not answer in time.' : 'The server could not be reached.', options);
    this.name = 'NoReplyError';
    this.reason = reason;
  }
}

/** Sends the request and reads the whole body, so that the timeout covers both. */
async function receive(request: HttpRequest, headers: Record<string, string>, signal: AbortSignal): Promise<HttpReply> {
  const { url, method, body } = request;
  const response = await fetch(url, {
    method,
    headers,
    body,
    signal,
    credentials: 'omit',
    cache: 'no-store',
    // Following a redirect could send the member's access token to another server.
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
