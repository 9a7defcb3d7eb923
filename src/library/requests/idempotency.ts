import isEqual from 'fast-deep-equal';
import { randomUuid } from '@/platform/secureRandom';
import type { ParsedErrorResponse } from './errorBodies';
import type { SendOptions } from './sendOptions';

/**
 * A new key for a write that moves money: the server books what carries one key once. Make it once for each review, so
 * that every attempt of it carries the same.
 */
export function createIdempotencyKey(): string {
  return randomUuid();
}

/**
 * The same request, sent by a member who accepts the server's warnings. It is another request to the server and needs
 * another key, unless nothing about it changed.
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
