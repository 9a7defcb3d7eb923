import { type ParsedErrorResponse, parseErrorResponse } from '../../requests/errorBodies';
import { findFailedReply, findResponseError } from '../../requests/ResponseError';

export const MAY_BE_POSTED =
  'The transfer you attempted to make may have already been posted.  Please check your transfer history before trying again.';

/** What the member is told, in their language, unless the bank or the case itself has better words. */
export interface PaymentTexts {
  success: string;
  error: string;
}

/** "warned" asks for the member's consent before the bank does as asked. After "unknown" the money may have moved. */
type FailedOutcome = 'refused' | 'warned' | 'unknown';

export interface PaymentFailure extends ParsedErrorResponse {
  outcome: FailedOutcome;
}

/** How a payment ended, and the one way to tell the member. */
export type PaymentEnding<Reply = unknown> = {
  message: string;
  /**
   * Shows the message as a notice, or runs what shows the ending in its place, such as a receipt. To be called once, when
   * the member can see it: what nobody was told of counts as the same payment when it is asked for again.
   */
  tell(show?: () => void): void;
} & ({ outcome: 'done'; reply: Reply } | { outcome: FailedOutcome; warnings: ParsedErrorResponse['warnings'] });

export const NOTICE_KINDS = { done: 'success', refused: 'error', warned: 'error', unknown: 'info' } as const;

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

/** What became of a payment whose only attempt has failed. Never rejects. */
export async function readPaymentFailure(error: unknown): Promise<PaymentFailure> {
  const parsed = await parseErrorResponse(error);
  const { errors, warnings } = parsed;
  if (errors.length === 0 && warnings.length > 0) {
    return { ...parsed, outcome: 'warned' };
  }
  const isAboutEarlier = errors[0]?.code.startsWith('idempotency_');
  return { ...parsed, outcome: isAboutEarlier || !isRefused(error) ? 'unknown' : 'refused' };
}
