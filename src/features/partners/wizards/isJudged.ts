import { findFailedReply } from '@/library';

const REFUSALS = [400, 402, 404, 422];

/** Whether somebody has refused what failed, be it only whoever stands in front of the bank. */
export function isRefused(error: unknown): boolean {
  return REFUSALS.includes(findFailedReply(error)?.status ?? 0);
}

/**
 * Whether a partner has looked at what failed, and refused it for good. After any other failure it may have been taken, be
 * it by an earlier attempt. Whoever stands in front of the bank refuses too, but doesn't name the error as the bank does.
 */
export async function isJudged(error: unknown): Promise<boolean> {
  const body = Object(
    await findFailedReply(error)
      ?.json()
      .catch(() => undefined),
  );
  return isRefused(error) && ('id' in body || Object(body.message) === body.message);
}
