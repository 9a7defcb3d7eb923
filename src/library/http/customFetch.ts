/*
 * Sends a request through the platform's `fetch` and turns the response into a plain object whose
 * body has already been read. Parameters go into the query string. A status outside 200–299
 * rejects with an error that carries the same converted object, so a caller can still read the
 * body of a failed request.
 */
import { paramsToQuery } from '../requests/queryText';

export interface ConvertedReply {
  status: number;
  statusText: string;
  url: string;
  /** Headers by lower-case name. */
  headers: Record<string, string>;
  /** The parsed body, or null if it is invalid. */
  data: unknown;
}

/** Error for a response with a status code outside 200–299. */
export class FailedReplyError extends Error {
  readonly code: string;
  readonly response: ConvertedReply;
  readonly data: unknown;
  readonly headers: Record<string, string>;

  constructor(response: ConvertedReply) {
    super(`Request failed with status code ${response.status}`);
    this.name = 'FailedReplyError';
    this.code = String(response.status);
    this.response = response;
    this.data = response.data;
    this.headers = response.headers;
  }
}

interface FetchSettings extends RequestInit {
  shouldGetBlob?: boolean;
}

/** Omits undefined and null parameters. */
function toQueryString(params: object = {}): string {
  const given = Object.entries(params).filter(([, value]) => value !== undefined && value !== null);
  return paramsToQuery(Object.fromEntries(given.map(([name, value]) => [name, String(value)])));
}

function readBody(response: Response, shouldGetBlob = false): Promise<unknown> {
  if (shouldGetBlob) {
    return response.blob();
  }
  const type = response.headers.get('content-type');
  // A response without a content type is parsed as JSON. If that fails, as it does for an empty
  // body, `customFetch` turns the rejection into null.
  return !type || type.includes('application/json') ? response.json() : response.text();
}

export async function customFetch(url: string, settings: FetchSettings, params?: object): Promise<ConvertedReply> {
  const { shouldGetBlob, ...request } = settings;
  const query = toQueryString(params);
  // A URL that already has a `?` gets the query after `&`. An empty query leaves the URL
  // unchanged.
  const response = await fetch(query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url, request);
  const reply = {
    status: response.status,
    statusText: response.statusText,
    url: response.url,
    headers: Object.fromEntries(response.headers.entries()),
    data: await readBody(response, shouldGetBlob).catch(() => null),
  };
  if (!response.ok) {
    throw new FailedReplyError(reply);
  }
  return reply;
}
