import { useNavigation } from '@react-navigation/native';
import { buildWireReviewScreen, useReviewScreenHelpers } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { entities, useInstitution, useIsDualApprovalRequired } from '@/library';

type ReviewedWire = Omit<Parameters<typeof buildWireReviewScreen>[0], 'isDualApprovalRequired' | 'termsUrl'>;

/** Leads from a filled-in wire to the review, which sends it. */
export function useReviewWire() {
  const { t } = useL10n();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { isFocused } = useNavigation();
  const isDualApprovalRequired = useIsDualApprovalRequired();
  const termsUrl = useInstitution()?.ach_terms_url ?? '';
  return (wire: ReviewedWire & entities.wires.WireFormValues) => {
    // The member may have gone back while the bank was asked whether they have to confirm who they are.
    if (isFocused()) {
      goToReviewScreen({
        ...buildWireReviewScreen({ ...wire, isDualApprovalRequired, termsUrl }, t),
        runProps: { action: entities.wires.API.submit(wire) },
      });
    }
  };
}
