/*
 * Lists the members saved as friends and lets them be added or deleted. RecipientList sends the
 * fetch request and shows what the store's selector returns, and a row sends the delete request
 * for its own friend. The feature flag decides only whether there is an add button; deleting
 * doesn't depend on it.
 */
import isEqual from 'fast-deep-equal';
import { useSelector } from 'react-redux';
import { NewFriendScreen } from '@/features/payments';
import { useDeleteFriendRequest, useListFriendsRequest } from '@/hooks/memberFriends/friendRequests';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { type MemberFriend, selectFriends } from '@/store/slices/m2m';
import { useDrawer } from '@/ui/drawers';
import { RecipientList } from './RecipientList';
import { RecipientRow } from './RecipientRow';

/** The list of the institution's members who are saved as recipients. */
export function ManageMembers() {
  const { t } = useL10n();
  const canAdd = useFeature().featureEnabled('olb_allow_add_member');
  const { open } = useDrawer(() => [
    {
      routeName: 'NewMember',
      component: NewFriendScreen,
      title: t('form-add-member-title', 'Add a new member'),
      fullScreen: true,
      disableDefaultBottomPadding: true,
    },
  ]);
  const adding = { label: t('select-member-new-link', 'Add a member'), testID: 'button-add-member', open };
  // With isEqual, a new array that holds the same friends counts as unchanged, so it causes no
  // rerender.
  return (
    <RecipientList
      label="members"
      recipients={useSelector(selectFriends, isEqual)}
      request={useListFriendsRequest()}
      renderRecipient={(friend) => <MemberRow friend={friend} />}
      adding={canAdd ? adding : undefined}
    />
  );
}

function MemberRow({ friend }: { friend: MemberFriend }) {
  const { send: deleteFriend } = useDeleteFriendRequest();
  const { id, beneficiary_name, description, to_account_number, relationship } = friend;
  // An empty description also falls back to the name, because || skips it. With both missing, the
  // label is an empty string instead of "null".
  return (
    <RecipientRow
      kind="member"
      // The same label as on the payment form.
      label={description || (beneficiary_name ?? '')}
      destination={to_account_number}
      description={relationship}
      onDelete={() => deleteFriend(id)}
    />
  );
}
