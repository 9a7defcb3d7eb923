import { hmacSha256Base64 } from '@/platform/digests';
import { isRecord } from '../requests/createRecordReader';
import { type ApplicationRecord, deserialize, serialize } from './applicationRecords';
import type { ConvertedReply } from './customFetch';
import { describeHttpError } from './describeHttpError';
import { fetchHttpClient, type HttpClient } from './fetchHttpClient';

export const API_VERSION = '/v1/';

const DEFAULT_HEADERS = {
  Pragma: 'no-cache',
  'Cache-Control': 'no-store, no-cache',
  Accept: 'application/json',
  'Content-Type': 'application/json',
  'Accept-Language': 'en',
};

/** A token that expires within this time is replaced before the request, because it could expire in transit. */
const CSRF_MARGIN_MS = 60_000;

export interface ClientOptions {
  /** In upper case. */
  method?: string;
  /** Root URL of the API, with or without the version. */
  apiUrl?: string;
  params?: object;
  /** True if the endpoint is an absolute URL. */
  endpointIsUrl?: boolean;
  token?: string;
  /** Key for signing the request. */
  secret?: string;
  /** Headers that override the default ones. */
  headers?: Record<string, string>;
  /** CSRF token to use until one has been fetched. */
  csrfToken?: string;
  /** True to send the amounts of selected products in dollars, not cents. */
  shouldSkipSerializeAmount?: boolean;
  /** True to resolve with the complete response, and to reject with the original error. */
  rawResponse?: boolean;
  shouldGetBlob?: boolean;
}

/** Only websites set EXPO_PUBLIC_API_ROOT. The mobile application sends its requests through `src/api`. */
function getApiRoot(apiUrl = process.env.EXPO_PUBLIC_API_ROOT ?? ''): string {
  return apiUrl.replace(/(\/v1)?\/?$/, '');
}

function createAuthorizationHeaders(token?: string, secret?: string): Record<string, string> {
  if (!token) {
    return {};
  }
  const bearer = { Authorization: `Bearer ${token}` };
  if (!secret) {
    return bearer;
  }
  const created = String(Math.floor(Date.now() / 1000));
  const signature = hmacSha256Base64(secret, `created: ${created}`);
  return {
    ...bearer,
    Signature: `keyId="${token}",algorithm="hmac-sha256",signature="${signature}",headers="created"`,
    created,
  };
}

export function isApplicationResponse(data: unknown): data is { application: ApplicationRecord } {
  return typeof data === 'object' && data !== null && 'application' in data && Boolean(data.application);
}

export function isApplicationsResponse(data: unknown): data is { applications: ApplicationRecord[] } {
  return typeof data === 'object' && data !== null && 'applications' in data && Array.isArray(data.applications);
}

export function isRawResponse({ headers }: ConvertedReply, { rawResponse = false }: ClientOptions): boolean {
  return rawResponse || Boolean(headers['content-disposition']?.startsWith('attachment'));
}

/** HTTP client of the model classes. It rejects with messages that a form can show. */
export class ApiHttpClass {
  /** For all requests except GET. Shared by all instances. */
  static csrfToken: string | null = null;
  static readonly serialize = serialize;
  static readonly deserialize = deserialize;

  readonly #transport: HttpClient;

  constructor(transport: HttpClient) {
    this.#transport = transport;
  }

  static isJWTExpired(token: string): boolean {
    const [, claims = ''] = token.split('.');
    try {
      const { exp } = JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/')));
      return exp !== undefined && exp * 1000 <= Date.now() + CSRF_MARGIN_MS;
    } catch {
      return false;
    }
  }

  static cullNullValues(record: Record<string, unknown>): Record<string, unknown> {
    const cull = (value: unknown): unknown => {
      if (Array.isArray(value)) {
        return value.map((member) => (isRecord(member) ? cull(member) : member));
      }
      return isRecord(value) ? ApiHttpClass.cullNullValues(value) : value;
    };
    const given = Object.entries(record).filter(([, value]) => value !== null);
    return Object.fromEntries(given.map(([name, value]) => [name, cull(value)]));
  }

  /** Joins the error messages of each field into one text. Nested objects keep their structure. */
  parseServerErrors(errors: Record<string, unknown> = {}): Record<string, unknown> {
    const read = (error: unknown) => {
      if (Array.isArray(error)) {
        return error.join(' ');
      }
      return isRecord(error) ? this.parseServerErrors(error) : error;
    };
    return Object.fromEntries(
      Object.entries(errors)
        .filter(([, error]) => typeof error === 'string' || (typeof error === 'object' && error !== null))
        .map(([field, error]) => [field, read(error)]),
    );
  }

  /** Fetches a token for the first write request, and reuses it until it expires. GET requests need none. */
  async getCsrfToken(options: ClientOptions, headers: Record<string, string>): Promise<string | undefined> {
    if (ApiHttpClass.csrfToken && ApiHttpClass.isJWTExpired(ApiHttpClass.csrfToken)) {
      ApiHttpClass.csrfToken = null;
    }
    if ((options.method ?? 'GET') === 'GET') {
      return undefined;
    }
    const known = ApiHttpClass.csrfToken ?? options.csrfToken;
    if (known) {
      return known;
    }
    const url = `${getApiRoot(options.apiUrl)}${API_VERSION}csrf`;
    const reply = await this.#transport.request({ url, method: 'GET', headers, withCredentials: true });
    const token = reply.headers['x-csrftoken'];
    if (!token) {
      throw new Error('No csrf token from server');
    }
    ApiHttpClass.csrfToken = token;
    return token;
  }

  async #send(endpoint: string, options: ClientOptions, payload: object): Promise<ConvertedReply> {
    const { method = 'GET', apiUrl, params, token, secret, shouldGetBlob, shouldSkipSerializeAmount } = options;
    const headers = { ...DEFAULT_HEADERS, ...createAuthorizationHeaders(token, secret), ...options.headers };
    const csrfToken = await this.getCsrfToken(options, headers);
    return this.#transport.request({
      url: options.endpointIsUrl ? endpoint : `${getApiRoot(apiUrl)}${API_VERSION}${endpoint}`,
      method,
      headers: csrfToken ? { ...headers, 'x-csrftoken': csrfToken } : headers,
      params,
      data: serialize(payload, shouldSkipSerializeAmount),
      withCredentials: true,
      shouldGetBlob,
    });
  }

  /** Resolves with the body, or with the complete response if it is a file or `rawResponse` is true. */
  async fetch<Data = unknown>(
    endpoint: string,
    options: ClientOptions = {},
    payload: object = {},
    retries = 3,
  ): Promise<Data> {
    try {
      const reply = await this.#send(endpoint, options, payload);
      const { data } = reply;
      if (isApplicationResponse(data)) {
        deserialize(data.application);
      }
      if (isApplicationsResponse(data)) {
        data.applications.forEach(deserialize);
      }
      return (isRawResponse(reply, options) ? reply : data) as Data;
    } catch (failure) {
      const { reason, remedy } = options.rawResponse ? { reason: failure } : describeHttpError(failure);
      if (!remedy || retries === 0) {
        throw reason;
      }
      if (remedy === 'new session') {
        await this.fetch('session', { apiUrl: options.apiUrl }, {}, retries - 1);
        return this.fetch(endpoint, options, payload, retries - 1);
      }
      ApiHttpClass.csrfToken = null;
      return this.fetch(endpoint, { ...options, csrfToken: undefined }, payload, retries - 1);
    }
  }
}

export const apiHttpClient = new ApiHttpClass(fetchHttpClient);
