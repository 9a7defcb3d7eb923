import { buildM2mReviewScreen, useRefreshAfterTransfer, useReviewScreenHelpers } from '@/features/transfers';
import { API } from '@/hooks/memberFriends/friendRequests';
import { useL10n } from '@/l10n';

type FriendPayment = Parameters<typeof API.submit>[0] & Parameters<typeof buildM2mReviewScreen>[0];

/** Leads from the filled-in form to the review, which sends the money. */
export function useReviewFriendPayment() {
  const { t } = useL10n();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { refresh } = useRefreshAfterTransfer();
  return (payment: FriendPayment) =>
    goToReviewScreen({
      ...buildM2mReviewScreen(payment, t),
      runProps: { action: API.submit(payment), onSuccess: refresh },
    });
}
