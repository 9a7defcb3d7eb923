import { getErrorResponse } from '@/library';

const REJECTION_STATUSES = [400, 402, 404, 422];

/** True if the status code means that the request was rejected, by the bank or by a proxy. */
export function hasRejectionStatus(error: unknown): boolean {
  return REJECTION_STATUSES.includes(getErrorResponse(error)?.status ?? 0);
}

/**
 * True if the partner has definitely rejected the request. After any other error, the request may have succeeded. A
 * proxy returns the same status codes, but not the bank's error record.
 */
export async function isRejectedByPartner(error: unknown): Promise<boolean> {
  const body = Object(
    await getErrorResponse(error)
      ?.json()
      .catch(() => undefined),
  );
  return hasRejectionStatus(error) && ('id' in body || Object(body.message) === body.message);
}
