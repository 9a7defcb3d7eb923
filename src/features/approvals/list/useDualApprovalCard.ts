/*
 * Prepares what a card shows and does for one request. It joins the payment and recipient, the
 * member's rights and the state of the decision requests, then builds a description and a list of
 * details from which empty rows are dropped.
 */
import { useL10n } from '@/l10n';
import type { DualApproval } from '@/library';
import { useTranslatedFrequency } from '@/ui/selectors';
import { useApproveOrReject } from '../decisions/decisionRequests';
import { useDecisionRights } from '../decisions/useDecisionRights';
import { getStartAndFrequency } from '../details/describeSchedule';
import { getStatusLabel } from '../details/getStatusLabel';
import { omitEmptyElements } from '../details/omitEmptyElements';
import { usePaymentOfApproval } from './usePaymentOfApproval';

export function useDualApprovalCard(approval: DualApproval) {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  const { transaction, recipientName, drawer } = usePaymentOfApproval(approval);
  const { isOwnRequest, canDecide } = useDecisionRights(approval);
  const { decide, approveLoading, rejectLoading } = useApproveOrReject(approval.id);

  // Not all kinds of payment have this field, hence the `in` check. Without a rule,
  // `getStartAndFrequency` receives undefined.
  const rule = transaction && 'recurring_rule' in transaction ? transaction.recurring_rule : undefined;
  const { date, frequency } = getStartAndFrequency(rule);
  // Decides two rows. A pending payment without a start date shows "Upon approval" and no status.
  // Once expired, the same payment loses the date row and shows the status "Expired" instead.
  const isExpired = approval.status === 'expired';
  // A request without a wire id counts as ACH, scheduled or not. The kind alone is the description
  // while the recipient's name is empty: "ACH" first, then "ACH to Ann".
  const kind = approval.wire ? t('wire-details-heading', 'Wire') : 'ACH';
  return {
    transaction,
    description: recipientName
      ? t('dual-approval-card-recipient', `${kind} to ${recipientName}`, { kind, recipientName })
      : kind,
    details: omitEmptyElements([
      {
        title: t('dual-approval-card-date', 'Date'),
        value: date || (!isExpired && t('dual-approval-card-one-time-payment', 'Upon approval')),
      },
      {
        title: t('dual-approval-card-submitted-by', 'Submitted by'),
        value: isOwnRequest ? t('dual-approval-submitted-by-you', 'You') : approval.requester?.name,
      },
      { title: t('dual-approval-card-frequency', 'Frequency'), value: translateFrequency(frequency) },
      {
        title: t('account-detail-label-wire-details-status', 'Status'),
        value: isExpired && getStatusLabel(approval.status, t),
      },
    ]),
    drawer,
    canDecide,
    approveRequest: () => decide('approve'),
    rejectRequest: () => decide('reject'),
    approveLoading,
    rejectLoading,
  };
}
