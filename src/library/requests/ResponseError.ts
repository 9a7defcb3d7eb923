import type { Reply } from './network';

/** The error of every failed server request. */
export class ResponseError extends Error {
  /** The failed reply, or what the transport failed with when none arrived. */
  readonly response: Reply | Error;

  constructor(message: string, response: Reply | Error) {
    super(message);
    this.name = 'ResponseError';
    this.response = response;
  }
}

/** The `ResponseError` behind an error that was made of it, such as that of an unreadable reply. */
export function findResponseError(error: unknown): ResponseError | undefined {
  if (error instanceof ResponseError) {
    return error;
  }
  return error instanceof Error && error.cause ? findResponseError(error.cause) : undefined;
}

/**
 * The reply that a failed request got. Without one nobody knows whether the server acted on the request, so a
 * payment that ends like this is "unknown", not "failed".
 */
export function getErrorResponse(error: unknown): Reply | undefined {
  const response = findResponseError(error)?.response;
  return response && 'status' in response ? response : undefined;
}

/** Whether the server may still be at work on a request. What it has now tells nothing of what will become of it then. */
export function mayStillBeProcessing(error: unknown): boolean {
  const response = findResponseError(error)?.response;
  return Object(response).reason === 'timeout' || getErrorResponse(error)?.status === 504;
}

/** What a write fails with of which it is known that nothing came of it, whatever became of its answer. */
export class NotExecutedError extends Error {
  override name = 'NotExecutedError';
}

/** Whether the server may have done as asked, though no answer of its own says so. */
export function isOutcomeUnknown(error: unknown): boolean {
  const { status = 500 } = getErrorResponse(error) ?? {};
  return !(error instanceof NotExecutedError) && findResponseError(error) !== undefined && status >= 500;
}
