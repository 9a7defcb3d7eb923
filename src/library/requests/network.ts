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
   * A value that stays the same for as long as one member is signed in, and nothing while nobody is. Replies to
   * requests of an earlier session are dropped by it.
   */
  currentSession?(): unknown;
}
