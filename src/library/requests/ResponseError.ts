import type { Reply } from './network';

/** The error with which every failed server request rejects. */
export class ResponseError extends Error {
  /** The error response, or the network error if the server sent no response. */
  readonly response: Reply | Error;

  constructor(message: string, response: Reply | Error) {
    super(message);
    this.name = 'ResponseError';
    this.response = response;
  }
}

/** Returns the `ResponseError` among an error and its causes, such as that of an unreadable response. */
export function findResponseError(error: unknown): ResponseError | undefined {
  if (error instanceof ResponseError) {
    return error;
  }
  return error instanceof Error && error.cause ? findResponseError(error.cause) : undefined;
}

/**
 * Returns the error response of a failed request. If there was no response, the server may still have executed the
 * request, so the outcome of a payment is unknown.
 */
export function getErrorResponse(error: unknown): Reply | undefined {
  const response = findResponseError(error)?.response;
  return response && 'status' in response ? response : undefined;
}

/** True after a timeout. The server may still execute the request, even if its data hasn't changed yet. */
export function mayStillBeProcessing(error: unknown): boolean {
  const response = findResponseError(error)?.response;
  return Object(response).reason === 'timeout' || getErrorResponse(error)?.status === 504;
}

/**
 * The error of a write that the server hasn't executed. Either it was never sent, or the app has fetched the server's
 * data after a lost response, and the change was missing.
 */
export class NotExecutedError extends Error {
  override name = 'NotExecutedError';
}

/** True if the server may have executed the request despite the error, such as after a timeout or a 5xx status code. */
export function isOutcomeUnknown(error: unknown): boolean {
  const { status = 500 } = getErrorResponse(error) ?? {};
  return !(error instanceof NotExecutedError) && findResponseError(error) !== undefined && status >= 500;
}
