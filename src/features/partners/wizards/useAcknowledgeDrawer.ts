import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';

/** Returns a drawer in which the member accepts that the partner, not the institution, provides the support. */
export function useAcknowledgeDrawer(partner: string, confirmAction: () => void) {
  const { t } = useL10n();
  const shortName = useInstitution()?.short_name ?? '';
  return useSimpleConfirmationDrawer({
    title: t('partner-title-acknowledge', 'Acknowledge and agree?'),
    description: t(
      'partner-description-acknowledge',
      `All support related to this service is handled directly with ${partner}, and not through ${shortName}.`,
      { partner, shortName },
    ),
    confirmLabel: t('partner-button-acknowledge', 'OK'),
    confirmAction,
    cancelLabel: t('partner-button-cancel', 'Cancel'),
  });
}
