import { buildWireReviewScreen, useRefreshAfterTransfer, useReviewScreenHelpers } from '@/features/transfers';
import { entities, useInstitution, useIsDualApprovalRequired } from '@/library';

type ReviewedWire = Omit<Parameters<typeof buildWireReviewScreen>[0], 'isDualApprovalRequired' | 'termsUrl'>;

/** Leads from a filled-in wire to the review, which sends it. */
export function useReviewWire() {
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { refresh } = useRefreshAfterTransfer();
  const isDualApprovalRequired = useIsDualApprovalRequired();
  const termsUrl = useInstitution()?.ach_terms_url ?? '';
  return (wire: ReviewedWire & entities.wires.WireFormValues) =>
    goToReviewScreen({
      ...buildWireReviewScreen({ ...wire, isDualApprovalRequired, termsUrl }),
      runProps: { action: entities.wires.API.submit(wire), onSuccess: refresh },
    });
}
