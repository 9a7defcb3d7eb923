export interface HttpRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  body?: string | Uint8Array<ArrayBuffer>;
  timeoutMs: number;
}

export interface HttpReply {
  status: number;
  url: string;
  /** Header names are lower-case. */
  headers: Record<string, string>;
  bodyString: string;
  /** Rejects if the body isn't valid JSON. */
  json(): Promise<unknown>;
}

/** Resolves with every response, including error responses. Rejects with a `NoReplyError` if no response arrives. */
export type SendHttp = (request: HttpRequest) => Promise<HttpReply>;
