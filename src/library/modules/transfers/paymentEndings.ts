import type { LibraryTranslations } from '../../provider/useLibrary';
import { isRecord } from '../../requests/createRecordReader';
import { getMemberFacingText, type ParsedErrorResponse, parseErrorResponse } from '../../requests/errorBodies';
import { ReauthenticationError } from '../../requests/errorHandlers';
import { findResponseError, getErrorResponse } from '../../requests/ResponseError';

const UNKNOWN_OUTCOME_TEXT = {
  transfer: [
    'payment-unknown-transfer',
    'The transfer you attempted to make may have already been posted.  Please check your transfer history before trying again.',
  ],
  payment: [
    'payment-unknown-payment',
    'The payment you attempted to make may have already been posted.  Please check your payment history before trying again.',
  ],
  wire: [
    'payment-unknown-wire',
    'The wire you attempted to make may have already been posted.  Please check your wire history before trying again.',
  ],
  // What is planned stands in no history.
  plannedTransfer: [
    'payment-unknown-planned-transfer',
    'Your transfer may have been scheduled. Please check your scheduled transfers before trying again.',
  ],
  plannedPayment: [
    'payment-unknown-planned-payment',
    'Your payment may have been scheduled. Please check your scheduled payments before trying again.',
  ],
  // What is planned, or waits for somebody's approval, stands among the scheduled payments.
  earlierTry: [
    'payment-unknown-earlier-try',
    'The bank already knows your earlier try. Nothing was sent now. Please look at your history and scheduled payments first.',
  ],
} as const;

/** What the member is told when nobody knows whether their money has moved. */
export function getUnknownOutcomeText(
  translate: (id: string, english: string) => string,
  what: keyof typeof UNKNOWN_OUTCOME_TEXT,
): string {
  const [id, english] = UNKNOWN_OUTCOME_TEXT[what];
  return translate(id, english);
}

/** What the member is told when their phone couldn't write a payment down, so that it never left. */
export function getStorageFullText(translations: LibraryTranslations): string {
  return translations.getString(
    'payment-error-no-room',
    null,
    'Nothing was sent, because this phone has no storage space left. Please free some space and try again.',
  );
}

/** What the member is told, in their language, unless the bank or the case itself has better words. */
export interface PaymentTexts {
  success: string;
  error: string;
  /** For what isn't called a transfer. */
  unknown?: string;
  /** For when the bank knows an earlier try in other words, if its member can do more than look at their history. */
  known?: string;
  /** For a payment that the bank took and made nothing of, if that has words of its own. */
  refused?: string;
  /** True if a rejection is always reported with `error`, never with the bank's own text. */
  hidesReason?: boolean;
  /** Tells such a reply where it isn't like all others. */
  isRefused?(reply: unknown): boolean;
}

/**
 * "warned" asks for the member's consent before the bank does as asked. "unsent" never reached the bank's books. After
 * "unknown" the money may have moved.
 */
type FailedOutcome = 'refused' | 'warned' | 'unsent' | 'unknown';

export interface PaymentFailure {
  outcome: FailedOutcome;
  warnings: ParsedErrorResponse['warnings'];
  /** The bank's own words, if it has any. */
  message?: string;
  /** The bank wouldn't listen to somebody who hasn't just said who they are. */
  isUnconfirmed?: boolean;
  /** The bank has taken an earlier attempt under this key, in other words. */
  isKnown?: boolean;
  /** The phone couldn't write it down, so that it never left. */
  isUnwritten?: boolean;
  /** The refusal names no error, and may not be that of the books. */
  isPlain?: boolean;
}

/** How a payment ended, and the one way to tell the member. */
export type PaymentResult<Reply = unknown> = {
  message: string;
  /**
   * Shows the message as a notice, or runs what shows the ending in its place, such as a receipt. To be called once, when
   * the member would see it. While the application isn't in front it waits, and what nobody was told of by the end of the
   * session is told after the next sign-in.
   */
  tell(show?: () => void): void;
} & (
  | { outcome: 'done'; reply: Reply }
  | {
      outcome: FailedOutcome;
      warnings: ParsedErrorResponse['warnings'];
      /** A refusal may come in a reply like any other. */
      reply?: Reply;
      /** The message is about what only the member can mend. */
      hint?: string;
    }
);

export const TOAST_KINDS = {
  done: 'success',
  refused: 'error',
  warned: 'error',
  unsent: 'error',
  unknown: 'info',
} as const;

const BAD_REQUEST = 400;
const UNAUTHORIZED = 401;
const CONFLICT = 409;

/** These come from in front of the books, whoever words them: the member is unknown, must wait or may not enter. */
const GATEWAY_STATUSES = [UNAUTHORIZED, 403, 408, 425, 429];

const isFilled = (list: unknown) => Array.isArray(list) && list.length > 0;

const getReason = (body: unknown) => (isRecord(body) && typeof body.reason === 'string' ? body.reason : undefined);

/** Only the books list what is wrong with a payment, or put it beside its fields. Whoever stands in front has other words. */
function isRejectedByBank(status: number, body: unknown): boolean {
  const isReason = isRecord(body) && (isFilled(body.errors) || isFilled(body.warnings) || isRecord(body.message));
  return isReason && status < 500 && !GATEWAY_STATUSES.includes(status);
}

function isBadRequestWithReason(status: number, body: unknown): boolean {
  return status === BAD_REQUEST && isRecord(body) && Boolean(body.reason || (body.id && body.message));
}

/** Without a reply the request got lost on its way, or its answer did, unless it was never sent. */
export function mayHaveReachedServer(error: unknown): boolean {
  return findResponseError(error) !== undefined || (error instanceof Error && error.cause !== undefined);
}

/** What became of a payment whose only attempt has failed. Never rejects. */
export async function parsePaymentFailure(error: unknown): Promise<PaymentFailure> {
  if (error instanceof ReauthenticationError) {
    return { outcome: 'unsent', warnings: [], isUnconfirmed: true };
  }
  const reply = getErrorResponse(error);
  if (!reply) {
    return { outcome: mayHaveReachedServer(error) ? 'unknown' : 'unsent', warnings: [] };
  }
  const { status } = reply;
  const [body, { errors, warnings }] = await Promise.all([reply.json().catch(() => null), parseErrorResponse(error)]);
  // A conflict is with an earlier attempt, which may have been booked.
  const conflict = errors[0]?.code.match(/^idempotency_(.*)/)?.[1];
  if (status >= 500 || status === CONFLICT || conflict !== undefined) {
    return { outcome: 'unknown', warnings, isKnown: conflict !== undefined && !conflict.includes('progress') };
  }
  const texts = [errors[0]?.description, getReason(body)];
  const [message] = texts.flatMap((text = '') => getMemberFacingText(text, error) ?? []);
  if (isRejectedByBank(status, body)) {
    const questions = warnings.flatMap(({ description }) => description || []).join('\n\n');
    // Without either, the reasons have come in a form that nobody can read.
    return errors.length === 0 && warnings.length > 0
      ? { outcome: 'warned', warnings, message: questions }
      : { outcome: 'refused', warnings, message };
  }
  if (isBadRequestWithReason(status, body)) {
    return { outcome: 'refused', warnings, message, isPlain: true };
  }
  const hasOwnWords = isRecord(body) && (typeof body.id === 'string' || !GATEWAY_STATUSES.includes(status));
  return {
    outcome: 'unsent',
    warnings,
    message: hasOwnWords ? message : undefined,
    isUnconfirmed: status === UNAUTHORIZED,
  };
}
