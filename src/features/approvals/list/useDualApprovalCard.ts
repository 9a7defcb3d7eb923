import { useL10n } from '@/l10n';
import type { DualApproval } from '@/library';
import { useTranslatedFrequency } from '@/ui/selectors';
import { useDecisions } from '../decisions/decisionRequests';
import { useDecisionRights } from '../decisions/useDecisionRights';
import { describeStart } from '../details/describeSchedule';
import { keepFilled } from '../details/keepFilled';
import { nameStatus } from '../details/nameStatus';
import { useApprovedPayment } from './useApprovedPayment';

export function useDualApprovalCard(approval: DualApproval) {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  const { transaction, recipientName, drawer } = useApprovedPayment(approval);
  const { isOwnRequest, canDecide } = useDecisionRights(approval);
  const { decide, approveLoading, rejectLoading } = useDecisions(approval.id);

  const rule = transaction && 'recurring_rule' in transaction ? transaction.recurring_rule : undefined;
  const { date, frequency } = describeStart(rule);
  const isExpired = approval.status === 'expired';
  const kind = approval.wire ? t('wire-details-heading', 'Wire') : 'ACH';
  return {
    transaction,
    description: recipientName
      ? t('dual-approval-card-recipient', `${kind} to ${recipientName}`, { kind, recipientName })
      : kind,
    details: keepFilled([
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
        value: isExpired && nameStatus(approval.status, t),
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
