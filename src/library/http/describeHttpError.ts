/*
 * Turns a failed request into the reason for a rejection and, for some failures, what to renew
 * before a retry. The status is checked first, then the text of the message, then the `id` of the
 * body. The first match decides, so the order of the checks matters.
 */
import { FailedReplyError } from './customFetch';

/** Error for an invalid one-time token of the card payment gateway. */
export class OtsTokenError extends Error {
  override readonly name = 'OtsTokenError';
}

interface ErrorDescription {
  /** Rejection reason for the caller, usually a message for the form. */
  reason: unknown;
  /** What to renew before a retry. Undefined if a retry can't succeed. */
  remedy?: 'new CSRF token' | 'new session';
}

interface FailureBody {
  id?: string;
  message?: string | { non_field_errors?: unknown };
  errors?: unknown;
  warnings?: unknown;
  seed?: unknown;
  devices?: unknown;
  device?: unknown;
}

const APPLICATION_STEPS = ['application_incomplete', 'email_verification'];
const TWO_FACTOR_STEPS = ['two_factor_authentication_code_requested', 'two_factor_authentication_required'];

function hasEntries(value: unknown): boolean {
  return Array.isArray(value) && value.length > 0;
}

/**
 * Prefers `non_field_errors` of an object, then the message itself, then the whole body if the
 * message is null or missing.
 */
function readMessage(body: FailureBody): unknown {
  const { message } = body;
  return (typeof message === 'object' ? message?.non_field_errors : undefined) ?? message ?? body;
}

export function describeHttpError(failure: unknown): ErrorDescription {
  const reply = failure instanceof FailedReplyError ? failure.response : undefined;
  if (reply?.status === 500) {
    return { reason: 'A server error occurred. Please try again later or contact Support.' };
  }
  if (reply?.status === 404) {
    return { reason: 'A permissions error occurred. Please contact Support.' };
  }
  // Network errors end here, and so do replies whose body is empty or couldn't be parsed.
  if (!reply?.data) {
    return { reason: failure instanceof Error ? failure.message : String(failure) };
  }
  const body: FailureBody = reply.data;
  if (hasEntries(body.errors) && hasEntries(body.warnings)) {
    return { reason: failure };
  }
  const message = readMessage(body);
  const text = String(message);
  if (/csrf/i.test(text)) {
    return { reason: failure, remedy: 'new CSRF token' };
  }
  // Must come before the general token check, which also matches "Invalid OTS token" and would ask
  // for a new session.
  if (/invalid ots token/i.test(text)) {
    return {
      reason: new OtsTokenError('There was an error communicating to the secure payment gateway, please try again.'),
    };
  }
  if (/token/i.test(text) && /invalid|expired/i.test(text)) {
    return { reason: failure, remedy: 'new session' };
  }
  // The default `''` is in neither list, so a body without an `id` reaches the last return.
  const { id = '', seed, devices, device } = body;
  if (APPLICATION_STEPS.includes(id)) {
    return { reason: { message, id, error: new Error(text) } };
  }
  if (TWO_FACTOR_STEPS.includes(id)) {
    return { reason: { message, id, seed, devices, device, error: new Error(text) } };
  }
  return { reason: message };
}
