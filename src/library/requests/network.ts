import type { RequestOptions } from './action';

export interface Reply {
  status: number;
  url: string;
  headers: Record<string, string>;
  bodyString: string;
  json(): Promise<unknown>;
}

export interface Network {
  /** Rejects with a `ResponseError` unless the server answered with a status from 200 to 299. */
  fetchApi(url: string, options?: RequestOptions): Promise<Reply>;
  /**
   * A value that stays the same while the same member is signed in, or the same remembered one isn't. A reply to a
   * request that was sent under another value is dropped.
   */
  currentSession?(): unknown;
}
