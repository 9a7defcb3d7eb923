/*
 * Collects titles and values for a wire from the record, its approval request and the feature
 * flags. The result is an object with a key per row, so a caller can pick rows and decide on their
 * order. Values may be false, empty or undefined, which `omitEmptyElements` accepts and filters
 * out.
 */
import { useL10n } from '@/l10n';
import { type DualApproval, entities, useFeature, useIsBusinessUser, type WireRecord } from '@/library';
import { useAccountName } from '@/ui/selectors/accounts/useAccountField';
import { useDecisionRights } from '../decisions/useDecisionRights';
import { useWireLabels } from './useWireLabels';

/** Returns the details of a wire, except its amount and recipient. */
export function useWireDetailRows(wire: WireRecord, approval?: DualApproval) {
  const { t } = useL10n();
  const { isMobileEnabled, featureEquals } = useFeature();
  const accountName = useAccountName(wire.from_account ?? '');
  // A wire without a display state gets an empty status, because `useWireLabels` translates only
  // non-empty states.
  const { status } = useWireLabels(wire.display_state ?? '', useIsBusinessUser());
  const { isOwnRequest } = useDecisionRights(approval);
  // Both conditions must hold, otherwise the template name and the wire reason become false even
  // if the wire has them.
  const hasTemplates = isMobileEnabled('mobile_fedwire_templates') && featureEquals('wire_templates', 'fedwire');
  // The member's own request shows "You" instead of a name. Without a requester, the value is
  // undefined.
  const submitter = isOwnRequest ? t('dual-approval-submitted-by-you', 'You') : approval?.requester?.name;
  return {
    from: {
      title: t('account-detail-label-wire-details-from', 'From'),
      value: accountName || wire.from_account_display,
    },
    type: {
      title: t('account-detail-label-wire-details-type', 'Type'),
      value: t('account-detail-label-wire-details-type-transfer', 'Wire transfer'),
    },
    template: {
      title: t('account-detail-label-wire-details-template', 'Template name'),
      value: hasTemplates && wire.template_name,
    },
    reason: {
      title: t('account-detail-label-wire-details-wire-reason', 'Wire reason'),
      value: hasTemplates && wire.wire_reason,
    },
    memo: { title: t('account-detail-label-wire-details-memo', 'Memo'), value: entities.wires.formatMemos(wire) },
    submittedBy: { title: t('account-detail-label-wire-details-submitted-by', 'Submitted by'), value: submitter },
    status: { title: t('account-detail-label-wire-details-status', 'Status'), value: status },
  };
}
