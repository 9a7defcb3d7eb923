import { getErrorResponse } from '@/library';

const REJECTION_STATUSES = [400, 402, 404, 422];

/** Whether somebody has refused what failed, be it only whoever stands in front of the bank. */
export function hasRejectionStatus(error: unknown): boolean {
  return REJECTION_STATUSES.includes(getErrorResponse(error)?.status ?? 0);
}

/**
 * Whether a partner has looked at what failed, and refused it for good. After any other failure it may have been taken, be
 * it by an earlier attempt. Whoever stands in front of the bank refuses too, but doesn't name the error as the bank does.
 */
export async function isRejectedByPartner(error: unknown): Promise<boolean> {
  const body = Object(
    await getErrorResponse(error)
      ?.json()
      .catch(() => undefined),
  );
  return hasRejectionStatus(error) && ('id' in body || Object(body.message) === body.message);
}
