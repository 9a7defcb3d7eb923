/*
 * Gives a status a display name without translation, by capitalizing its first letter.
 */
import type { DualApprovalStatus } from '@/library';

/** "Approved" */
export function nameStatus(status: DualApprovalStatus): string {
  return status.charAt(0).toUpperCase() + status.slice(1);
}
