import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** The bank's names for the states of a wire, with explanations for members. */
const DEFAULT_DEFINITIONS = [
  ['Submitted', 'End user submitted wire'],
  ['Rejected', 'Rejected by staff'],
  ['Cancelled', 'Rejected by an additional holder'],
] as const;

const BUSINESS_DEFINITIONS = [
  ...DEFAULT_DEFINITIONS,
  ['Pending dual approval', 'Additional account holder needs to approve the wire'],
  ['Rejected approval', 'Dual approval rejected by the wire'],
] as const;

export function useWireLabels(displayState: string, isBusiness: boolean) {
  const { t } = useL10n();
  const translateState = (state: string) => t(`account-detail-label-wire-status-${kebabify(state)}`, state);
  const definitions = isBusiness ? BUSINESS_DEFINITIONS : DEFAULT_DEFINITIONS;
  return {
    // For an empty state, `t` would return the message id.
    status: displayState && translateState(displayState),
    legendTitle: t('account-detail-title-wire-statuses', 'Wire statuses'),
    legend: definitions.map(([state, meaning]) => ({
      title: translateState(state),
      description: t(`account-detail-description-wire-status-${kebabify(state)}`, meaning),
    })),
  };
}
