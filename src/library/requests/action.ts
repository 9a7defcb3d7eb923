import type { Cents } from '../utils/money';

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
  /** Never sent. What a payment moves, where that isn't the `amount` of its payload. */
  amountCents?: Cents;
  /** Never sent. What its member has seen of a payment beside its payload, such as the account that its recipient has now. */
  shown?: object;
  /**
   * Never sent. Names a payment by what is there only once, such as the photographs of a check. While nobody knows what
   * became of it, the member may correct all the rest, and must not have it done twice.
   */
  unique?: object;
  /** Never sent. The address of the list that tells what this changes, where this one doesn't lie below it. */
  listedAt?: string;
}
