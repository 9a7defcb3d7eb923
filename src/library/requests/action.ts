export interface RequestOptions {
  method?: string;
  payload?: unknown;
  customHeaders?: Record<string, string>;
  timeoutMilliseconds?: number;
  /** False for replies without a JSON body. */
  isJsonResponse?: boolean;
  /** Books a write at most once, however often it is sent. */
  idempotencyKey?: string;
  disableAuth?: boolean;
  disableCaching?: boolean;
}

/** One server call as data. The address is relative to the API root. */
export interface Action {
  url: string;
  options?: RequestOptions;
}
