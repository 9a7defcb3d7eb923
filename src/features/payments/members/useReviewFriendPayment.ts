import { useStore } from 'react-redux';
import { buildM2mReviewScreen, useReviewScreenHelpers } from '@/features/transfers';
import { API, useListFriendsRequest } from '@/hooks/memberFriends/friendRequests';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectFriendOptions } from '@/store/slices/m2m';
import { useGetAccountName } from '@/ui/selectors';

type FriendPayment = Parameters<typeof API.submit>[0];

/** Returns a function that opens the review screen, from which the member sends the payment. */
export function useReviewFriendPayment() {
  const { t } = useL10n();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { send: fetchFriends } = useListFriendsRequest();
  const { getState } = useStore<RootState>();
  const nameAccount = useGetAccountName();
  return (payment: FriendPayment) => {
    const shown = {
      ...payment,
      displayAccount: nameAccount(payment.accountId),
      displayMember: selectFriendOptions(getState()).find(({ id }) => id === payment.memberId)?.value ?? '',
    };
    goToReviewScreen({
      ...buildM2mReviewScreen(shown, t),
      // The payment may have failed because the recipient was removed on another device.
      runProps: { action: API.submit(payment), onError: () => fetchFriends() },
    });
  };
}
