import { type ParsedErrorResponse, parseErrorResponse } from '../../requests/errorBodies';
import { findFailedReply, findResponseError, ResponseError } from '../../requests/ResponseError';

export const MAY_BE_POSTED =
  'The transfer you attempted to make may have already been posted.  Please check your transfer history before trying again.';

const CONFLICT = 409;

/** Whether the bank said no. After any other failure the money may have moved all the same. */
function isRefused(error: unknown): boolean {
  const reply = findFailedReply(error);
  if (reply) {
    // A conflict is with an earlier attempt, which may have been booked.
    return reply.status >= 400 && reply.status < 500 && reply.status !== CONFLICT;
  }
  // Without any trouble on the way it was the member, who would not confirm who they are.
  return !findResponseError(error) && !(error instanceof Error && error.cause);
}

/** These come from in front of the books: the member is unknown, must wait or may not enter. */
const TURNED_AWAY = [401, 403, 408, 425, 429];

/** Whether this attempt never reached the books, so that it tells nothing of an earlier one. */
export function isTurnedAway(error: unknown): boolean {
  const reply = findFailedReply(error);
  return reply ? TURNED_AWAY.includes(reply.status) : isRefused(error);
}

/** For a payment that may have been booked, whatever its last attempt has met. */
export function createUnknownOutcome(cause: unknown): ResponseError {
  return new ResponseError('Nobody knows what became of the payment.', new Error('No answer', { cause }));
}

interface PaymentFailure extends ParsedErrorResponse {
  /** Nobody knows whether the money has moved: the member is told so in place of an error. */
  mayBePosted: boolean;
}

/** What became of a payment that didn't succeed. Never rejects. */
export async function readPaymentFailure(error: unknown): Promise<PaymentFailure> {
  const parsed = await parseErrorResponse(error);
  const { errors, warnings } = parsed;
  const isAsked = errors.length === 0 && warnings.length > 0;
  const isAboutEarlier = errors[0]?.code.startsWith('idempotency_');
  return { ...parsed, mayBePosted: !isAsked && (isAboutEarlier || !isRefused(error)) };
}
