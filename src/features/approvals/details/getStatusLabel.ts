/*
 * Looks up the translation of a status, with its own capitalized value as the default: "expired"
 * becomes "Expired".
 */
import type { Translate } from '@/l10n';
import type { DualApprovalStatus } from '@/library';

export function getStatusLabel(status: DualApprovalStatus, t: Translate): string {
  return t(`dual-approval-label-status-${status}`, status.charAt(0).toUpperCase() + status.slice(1));
}
