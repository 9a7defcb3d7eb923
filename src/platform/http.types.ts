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
  /** Names are in lower case. */
  headers: Record<string, string>;
  bodyString: string;
  /** Rejects when the body isn't JSON. */
  json(): Promise<unknown>;
}

/** Resolves with the reply whatever its status, and rejects with a `NoReplyError` when none arrived. */
export type SendHttp = (request: HttpRequest) => Promise<HttpReply>;
