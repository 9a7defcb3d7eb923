import type { LibraryTranslations } from '../../provider/useLibrary';
import { isRecord } from '../../requests/createRecordReader';
import { getMemberFacingText, type ParsedErrorResponse, parseErrorResponse } from '../../requests/errorBodies';
import { isReauthenticationCancelled, ReauthenticationError } from '../../requests/errorHandlers';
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
  // The payment history doesn't contain scheduled payments, so the member has to check the list of scheduled ones.
  plannedTransfer: [
    'payment-unknown-planned-transfer',
    'Your transfer may have been scheduled. Please check your scheduled transfers before trying again.',
  ],
  plannedPayment: [
    'payment-unknown-planned-payment',
    'Your payment may have been scheduled. Please check your scheduled payments before trying again.',
  ],
  // Mentions the scheduled payments, because their list also contains payments that await approval.
  earlierTry: [
    'payment-unknown-earlier-try',
    'The bank already knows your earlier try. Nothing was sent now. Please look at your history and scheduled payments first.',
  ],
} as const;

export function getUnknownOutcomeText(
  translate: (id: string, english: string) => string,
  what: keyof typeof UNKNOWN_OUTCOME_TEXT,
): string {
  const [id, english] = UNKNOWN_OUTCOME_TEXT[what];
  return translate(id, english);
}

/** Message for a payment that wasn't sent, because the device had no space to record it. */
export function getStorageFullText(translations: LibraryTranslations): string {
  return translations.getString(
    'payment-error-no-room',
    null,
    'Nothing was sent, because this phone has no storage space left. Please free some space and try again.',
  );
}

/** Translated messages for the outcomes of a payment. */
export interface PaymentTexts {
  success: string;
  error: string;
  /** Message for an unknown outcome. Set it for payments that aren't transfers: the default says "transfer". */
  unknown?: string;
  /** Message if the bank has already received the idempotency key with another payload. */
  known?: string;
  /** Message if a 2xx response contains a rejected payment. Default: `error`. */
  refused?: string;
  /** True if a rejection is always reported with `error`, never with the bank's own text. */
  hidesReason?: boolean;
  /** True if a 2xx response contains a rejected payment. Default: `isRejectedPayment`. */
  isRefused?(reply: unknown): boolean;
}

/**
 * "warned": the member has to accept warnings first. "unsent": the payment never reached the bank's ledger. "unknown":
 * the money may have been transferred.
 */
type FailedOutcome = 'refused' | 'warned' | 'unsent' | 'unknown';

export interface PaymentFailure {
  outcome: FailedOutcome;
  warnings: ParsedErrorResponse['warnings'];
  /** The bank's own error message. */
  message?: string;
  /** True if the payment failed because the member wasn't re-authenticated. */
  isUnconfirmed?: boolean;
  /** True after a 401 response without another reason: the bank rejected the access token, perhaps for this service only. */
  isUnauthorized?: boolean;
  /** True if the bank has already received the idempotency key with another payload. */
  isKnown?: boolean;
  /** True if the payment wasn't sent, because the device couldn't store its journal entry. */
  isUnwritten?: boolean;
  /** True if the error response has no structured errors, so it may be from a gateway. */
  isPlain?: boolean;
}

export type PaymentResult<Reply = unknown> = {
  message: string;
  /**
   * Shows the message as a toast, or calls `show` to display the outcome in another way. Must be called only once. In
   * the background, it waits until the application is in the foreground. If the session ends before that, the outcome
   * is shown after the next sign-in.
   */
  tell(show?: () => void): void;
} & (
  | { outcome: 'done'; reply: Reply }
  | {
      outcome: FailedOutcome;
      warnings: ParsedErrorResponse['warnings'];
      /** Defined if a 2xx response contained the rejected payment. */
      reply?: Reply;
      /** Message about a problem that only the member can solve, such as full storage. */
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

/** Error ids and codes of a 401 response to an expired or revoked access token, such as "token_expired". */
const TOKEN_ERROR = /token|credential|authenticat/i;

/** Status codes for errors that occur before a request reaches the bank's ledger. */
const GATEWAY_STATUSES = [UNAUTHORIZED, 403, 408, 425, 429];

const isFilled = (list: unknown) => Array.isArray(list) && list.length > 0;

const getReason = (body: unknown) => (isRecord(body) && typeof body.reason === 'string' ? body.reason : undefined);

/** True if the bank's ledger rejected the payment. Gateways don't send lists of errors or errors by field. */
function isRejectedByBank(status: number, body: unknown): boolean {
  const isReason = isRecord(body) && (isFilled(body.errors) || isFilled(body.warnings) || isRecord(body.message));
  return isReason && status < 500 && !GATEWAY_STATUSES.includes(status);
}

function isBadRequestWithReason(status: number, body: unknown): boolean {
  return status === BAD_REQUEST && isRecord(body) && Boolean(body.reason || (body.id && body.message));
}

/** True if the request was sent. An error that prevented this is not a `ResponseError` and has no `cause`. */
export function mayHaveReachedServer(error: unknown): boolean {
  return findResponseError(error) !== undefined || (error instanceof Error && error.cause !== undefined);
}

/** True after a 401 response, which may end the session, unless the member has cancelled the re-authentication. */
export function isUnauthorizedPayment(error: unknown): boolean {
  const hasReauthenticationFailed = error instanceof ReauthenticationError && !isReauthenticationCancelled(error);
  return hasReauthenticationFailed || getErrorResponse(error)?.status === UNAUTHORIZED;
}

/** Determines the outcome of a failed attempt, regardless of earlier attempts at the same payment. Never rejects. */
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
  // A conflict means that the bank has received an earlier attempt, which may have been booked.
  const conflict = errors[0]?.code.match(/^idempotency_(.*)/)?.[1];
  if (status >= 500 || status === CONFLICT || conflict !== undefined) {
    return { outcome: 'unknown', warnings, isKnown: conflict !== undefined && !conflict.includes('progress') };
  }
  const texts = [errors[0]?.description, getReason(body)];
  const [message] = texts.flatMap((text = '') => getMemberFacingText(text, error) ?? []);
  if (isRejectedByBank(status, body)) {
    const questions = warnings.flatMap(({ description }) => description || []).join('\n\n');
    // `errors` and `warnings` are empty if their format is unknown. The payment was rejected even then.
    return errors.length === 0 && warnings.length > 0
      ? { outcome: 'warned', warnings, message: questions }
      : { outcome: 'refused', warnings, message };
  }
  if (isBadRequestWithReason(status, body)) {
    return { outcome: 'refused', warnings, message, isPlain: true };
  }
  const { id, errors: listedErrors } = Object(body);
  const isBankResponse = typeof id === 'string' || isFilled(listedErrors) || !GATEWAY_STATUSES.includes(status);
  const isTokenError = status === UNAUTHORIZED && TOKEN_ERROR.test([id, errors[0]?.code].join());
  const reason = isBankResponse && !isTokenError ? message : undefined;
  return {
    outcome: 'unsent',
    warnings,
    message: reason,
    isUnconfirmed: id === 'sudo_authentication_failed',
    isUnauthorized: status === UNAUTHORIZED && !reason,
  };
}
