import { findFailedReply } from '@/library';

const VERDICTS = [400, 402, 404, 422];

/**
 * Whether a partner has looked at what failed, and refused it for good. After any other failure it may have been taken, be
 * it by an earlier attempt.
 */
export function isJudged(error: unknown): boolean {
  return VERDICTS.includes(findFailedReply(error)?.status ?? 0);
}
