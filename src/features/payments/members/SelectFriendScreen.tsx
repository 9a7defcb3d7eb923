/*
 * Shows the saved members in the drawer, fetches them if they aren't loaded yet, and offers a
 * retry after a failure. A tap on a member is reported by `SelectionList` through `emit` and
 * `close`. The button below leads to the form for a new member, which reports its result in the
 * same way.
 */
import isEqual from 'fast-deep-equal';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useListFriendsRequest } from '@/hooks/memberFriends/friendRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { selectAreFriendsLoaded, selectFriendOptions } from '@/store/slices/m2m';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { AddNewButton, type DrawerScreenProps, SelectionList } from '@/ui/drawers';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { TextComponent } from '@/ui/text/TextComponent';

/** The list of members who are saved as recipients, in a drawer. */
export function SelectFriendScreen({ route, navigation, emit, close }: DrawerScreenProps<{ selected: string }>) {
  const { t } = useL10n();
  const canAdd = useFeature().featureEnabled('olb_allow_add_member');
  // The deep comparison avoids a new render if the store yields a new array with equal content.
  const friends = useSelector(selectFriendOptions, isEqual);
  // Members that are already loaded don't have to be fetched again. `outcome` and `reload` belong
  // together: the placeholder shows the error of the one and calls the other on a tap.
  const { outcome, reload } = useFetchIfMissing(useSelector(selectAreFriendsLoaded), useListFriendsRequest());
  // The name must equal the `routeName` of the form in `SelectFriend`.
  const add = () => {
    navigation.navigate('NewFriend');
    logFirebaseEvent('tap_add_friend');
  };
  // An empty string stands for no selection in the form, and is turned into undefined here.
  return (
    <SelectionList
      testID="friends"
      optionTestID="friend"
      options={friends}
      choice={route.params.selected || undefined}
      emit={emit}
      close={close}
    >
      <ListPlaceholder
        outcome={outcome}
        errorMessage={t('select-member-error', 'Your members could not be loaded. Tap to try again.')}
        reload={reload}
      >
        {friends.length === 0 && (
          <TextComponent>{t('select-member-none', 'You have not added any members yet.')}</TextComponent>
        )}
      </ListPlaceholder>
      {canAdd && (
        <>
          <ItemSeparator />
          <AddNewButton label={t('select-member-new-link', 'Add a member')} onPress={add} />
        </>
      )}
    </SelectionList>
  );
}
