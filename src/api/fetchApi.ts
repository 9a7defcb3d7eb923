import { type Reply, type RequestOptions, ResponseError, updateServerTime } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { crashReporting } from '@/platform/crashReporting';
import { sendHttp } from '@/platform/http';
import { API_VERSION } from './constants';
import { createSignatureHeaders } from './signature';
import { userAgent } from './userAgent';

export interface FetchApiOptions extends RequestOptions {
  /** The access token. If undefined, the request has no authorisation headers. */
  token?: string;
  /** The signing secret of the access token. If undefined, the request isn't signed. */
  secret?: string;
}

export const defaultApiOptions = {
  method: 'GET',
  customHeaders: {},
  timeoutMilliseconds: 30000,
  isJsonResponse: true,
} satisfies FetchApiOptions;

/** True for headers that only `fetchApi` sets. They are removed from custom headers. */
function isAuthorizationHeader(headerName: string): boolean {
  return ['authorization', 'signature', 'date'].includes(headerName.toLowerCase());
}

const API_ROOT = buildConfiguration.API_URL ?? '';
const API_HOST = readApiHost();

function readApiHost(): string {
  try {
    return new URL(API_ROOT).hostname;
  } catch {
    console.error('Config.API_URL is not configured.');
    return '';
  }
}

function getFullUrl(url: string): string {
  return /^[a-z][a-z\d+.-]*:\/\//i.test(url) ? url : `${API_ROOT}/${url}`;
}

/** True for hosts other than the API's, which must never receive the access token, and for the token endpoint. */
function isUnauthenticatedUrl(fullUrl: string): boolean {
  try {
    const { hostname, pathname } = new URL(fullUrl);
    return hostname !== API_HOST || pathname.includes('v1/tokens');
  } catch (error) {
    console.error('URL is malformed.', fullUrl, error);
    return false;
  }
}

/** Header names are case-insensitive. If two headers have the same name, the later one wins. */
function mergeHeaders(...groups: Record<string, string>[]): Record<string, string> {
  const headers = groups.flatMap((group) => Object.entries(group));
  return Object.fromEntries(new Map(headers.map((header) => [header[0].toLowerCase(), header])).values());
}

function buildHeaders(fullUrl: string, method: string, options: FetchApiOptions): Record<string, string> {
  const { customHeaders = {}, token, secret, idempotencyKey, disableAuth } = options;
  const isPublicRequest = disableAuth || isUnauthenticatedUrl(fullUrl);
  const allowedHeaders = Object.entries(customHeaders).filter(([name]) => !isAuthorizationHeader(name));
  return mergeHeaders(
    {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'API-Version': API_VERSION,
      'User-Agent': userAgent(),
    },
    Object.fromEntries(allowedHeaders),
    {
      ...(idempotencyKey && ['POST', 'PUT'].includes(method) && { 'Idempotency-Key': idempotencyKey }),
      ...(token && !isPublicRequest && { Authorization: `Bearer ${token}` }),
      ...(token && secret && !isPublicRequest && createSignatureHeaders(token, secret)),
    },
  );
}

/** Reports successful responses with invalid JSON, because they are errors of the server. */
function withJsonErrorReporting(reply: Reply): Reply {
  return {
    ...reply,
    json: async () => {
      try {
        return await reply.json();
      } catch (error) {
        crashReporting.reportError(error, { request: { url: reply.url, statusCode: reply.status } });
        throw new Error('Server responded with unexpected data format', { cause: error });
      }
    },
  };
}

/**
 * Sends a request to a path below the API root or to an absolute URL, without retries. Resolves with a response of
 * status 200 to 299, and otherwise rejects with a `ResponseError`.
 */
export async function fetchApi(url: string, options: FetchApiOptions = {}): Promise<Reply> {
  const { method: givenMethod, payload, timeoutMilliseconds, isJsonResponse } = { ...defaultApiOptions, ...options };
  const fullUrl = getFullUrl(url);
  const method = (givenMethod ?? defaultApiOptions.method).toUpperCase();
  const request = {
    url: fullUrl,
    method,
    headers: buildHeaders(fullUrl, method, options),
    body: payload === undefined ? undefined : JSON.stringify(payload),
    timeoutMs: timeoutMilliseconds ?? defaultApiOptions.timeoutMilliseconds,
  };
  const sentAt = Date.now();
  const reply = await sendHttp(request).catch((failure) => {
    throw new ResponseError(`no response: ${fullUrl}`, failure);
  });
  if (fullUrl.startsWith(API_ROOT)) {
    updateServerTime(reply.headers, sentAt);
  }
  if (reply.status < 200 || reply.status > 299) {
    throw new ResponseError(`bad response code: ${fullUrl} (${reply.status})`, reply);
  }
  return isJsonResponse ? withJsonErrorReporting(reply) : reply;
}

export default fetchApi;
