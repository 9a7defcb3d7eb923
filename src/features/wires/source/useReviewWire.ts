import { useNavigation } from '@react-navigation/native';
import { buildWireReviewScreen, useReviewScreenHelpers } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { entities, useInstitution, useIsDualApprovalRequired } from '@/library';

type ReviewedWire = Omit<Parameters<typeof buildWireReviewScreen>[0], 'isDualApprovalRequired' | 'termsUrl'>;

/** Returns a function that opens the review screen, from which the member sends the wire. */
export function useReviewWire() {
  const { t } = useL10n();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { isFocused } = useNavigation();
  const isDualApprovalRequired = useIsDualApprovalRequired();
  const termsUrl = useInstitution()?.ach_terms_url ?? '';
  return (wire: ReviewedWire & entities.wires.WireFormValues) => {
    // The member may have left the screen during the re-authentication.
    if (isFocused()) {
      goToReviewScreen({
        ...buildWireReviewScreen({ ...wire, isDualApprovalRequired, termsUrl }, t),
        runProps: { action: entities.wires.API.submit(wire) },
      });
    }
  };
}
