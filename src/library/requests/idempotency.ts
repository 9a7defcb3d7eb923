import isEqual from 'fast-deep-equal';
import { randomUuid } from '@/platform/secureRandom';
import type { ParsedErrorResponse } from './errorBodies';
import type { SendOptions } from './sendOptions';

/** Creates an idempotency key for a payment. All attempts from the same review must share one key. */
export function createIdempotencyKey(): string {
  return randomUuid();
}

/**
 * Adds the warnings that the member has accepted to the payload. A changed payload gets a new idempotency key, because
 * the server treats it as another request.
 */
export function attachWarningsToRunProps<Data>(
  runProps: SendOptions<Data>,
  warnings?: ParsedErrorResponse['warnings'],
): SendOptions<Data> {
  const { action } = runProps;
  const { payload } = action.options ?? {};
  if (!warnings?.length || typeof payload !== 'object' || payload === null) {
    return runProps;
  }
  const accepted = { ...payload, ignore_warnings: warnings };
  if (isEqual(accepted, payload)) {
    return runProps;
  }
  const hasKey = 'idempotencyKey' in (action.options ?? {});
  const options = { ...action.options, payload: accepted, ...(hasKey && { idempotencyKey: createIdempotencyKey() }) };
  return { ...runProps, action: { ...action, options } };
}
