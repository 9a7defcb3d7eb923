import { type ParsedErrorResponse, parseErrorResponse } from '../../requests/errorBodies';
import { findFailedReply, findResponseError } from '../../requests/ResponseError';

export const MAY_BE_POSTED =
  'The transfer you attempted to make may have already been posted.  Please check your transfer history before trying again.';

const CONFLICT = 409;

/** Whether the bank said no. After any other failure the money may have moved all the same. */
export function isRefused(error: unknown): boolean {
  const reply = findFailedReply(error);
  if (reply) {
    // A conflict is with an earlier attempt, which may have been booked.
    return reply.status >= 400 && reply.status < 500 && reply.status !== CONFLICT;
  }
  // Without any trouble on the way it was the member, who would not confirm who they are.
  return !findResponseError(error) && !(error instanceof Error && error.cause);
}

interface PaymentFailure extends ParsedErrorResponse {
  /** Nobody knows whether the money has moved: the member is told so in place of an error. */
  mayBePosted: boolean;
}

/** What became of a payment that didn't succeed. Never rejects. */
export async function readPaymentFailure(error: unknown): Promise<PaymentFailure> {
  const parsed = await parseErrorResponse(error);
  const code = parsed.errors[0]?.code ?? '';
  const isSilent = code === 'jsonParseError' && !isRefused(error);
  return { ...parsed, mayBePosted: isSilent || code.startsWith('idempotency_') };
}
