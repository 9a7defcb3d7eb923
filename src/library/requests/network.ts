import type { RequestOptions } from './action';

export interface Reply {
  status: number;
  url: string;
  headers: Record<string, string>;
  bodyString: string;
  json(): Promise<unknown>;
}

export interface Network {
  /** Rejects with a `ResponseError` unless the status code is between 200 and 299. */
  fetchApi(url: string, options?: RequestOptions): Promise<Reply>;
  /** Returns a value that changes with the session. Responses to requests from an earlier session are dropped. */
  currentSession?(): unknown;
}
