import { type Reply, type RequestOptions, ResponseError, updateServerTime } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { crashReporting } from '@/platform/crashReporting';
import { sendHttp } from '@/platform/http';
import { API_VERSION } from './constants';
import { createSignatureHeaders } from './signature';
import { userAgent } from './userAgent';

export interface FetchApiOptions extends RequestOptions {
  /** The access token. Without one the request carries no authorisation. */
  token?: string;
  /** The signing secret that came with the token. Without one the request isn't signed. */
  secret?: string;
}

export const defaultApiOptions = {
  method: 'GET',
  customHeaders: {},
  timeoutMilliseconds: 30000,
  isJsonResponse: true,
} satisfies FetchApiOptions;

/** Only the client itself may say who is asking. */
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

/** Another host must never see the member's token, and the token endpoint has no use for it. */
function isUnauthenticatedUrl(fullUrl: string): boolean {
  try {
    const { hostname, pathname } = new URL(fullUrl);
    return hostname !== API_HOST || pathname.includes('v1/tokens');
  } catch (error) {
    console.error('URL is malformed.', fullUrl, error);
    return false;
  }
}

/** Header names know no letter case: of two with one name the later counts. */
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

/** A success that can't be read is the server's fault and nobody else would tell us of it. */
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
 * Sends one request to the institution's server, to a path below the API root or to an absolute address. Resolves with
 * a reply of status 200 to 299; every other outcome rejects with a `ResponseError`. Nothing is ever sent twice.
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
