import type { Cents } from '../utils/money';

export interface RequestOptions {
  method?: string;
  payload?: unknown;
  customHeaders?: Record<string, string>;
  timeoutMilliseconds?: number;
  /** False for responses without a JSON body. */
  isJsonResponse?: boolean;
  /** The server executes a write with the same key only once, even if it is retried. */
  idempotencyKey?: string;
  disableAuth?: boolean;
  disableCaching?: boolean;
}

/** A server request as plain data. `url` is relative to the root URL of the API. */
export interface Action {
  url: string;
  options?: RequestOptions;
  /** Amount of a payment, if its payload has no `amount`. Not sent to the server. */
  amountCents?: Cents;
  /**
   * Details that the review screen shows but the payload lacks, such as the recipient's account number. Not sent to the
   * server.
   */
  shown?: object;
  /**
   * Data that exists only once, such as the photos of a check. After an unknown outcome, a payment with the same data
   * counts as a retry, even if other fields were corrected. Not sent to the server.
   */
  unique?: object;
  /** URL of the list that contains the changed record, if `url` doesn't start with it. Not sent to the server. */
  listedAt?: string;
}
