import { useInstitution } from '@/library';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';

/** The member agrees that the partner, and not their bank, answers for its service. */
export function useAcknowledgeDrawer(partner: string, confirmAction: () => void) {
  const shortName = useInstitution()?.short_name ?? '';
  return useSimpleConfirmationDrawer({
    title: 'Acknowledge and agree?',
    description: `All support related to this service is handled directly with ${partner}, and not through ${shortName}.`,
    confirmLabel: 'OK',
    confirmAction,
    cancelLabel: 'Cancel',
  });
}
