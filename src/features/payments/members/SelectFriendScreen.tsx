import isEqual from 'fast-deep-equal';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useListFriendsRequest } from '@/hooks/memberFriends/friendRequests';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { selectAreFriendsKnown, selectFriendOptions } from '@/store/slices/m2m';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { AddNewButton, type DrawerScreenProps, SelectionList } from '@/ui/drawers';
import { NoRows } from '@/ui/lists/NoRows';
import { TextComponent } from '@/ui/text/TextComponent';

/** Lists the members whom this one pays. */
export function SelectFriendScreen({ route, navigation, emit, close }: DrawerScreenProps<{ selected: string }>) {
  const { t } = useL10n();
  const canAdd = useFeature().featureEnabled('olb_allow_add_member');
  const friends = useSelector(selectFriendOptions, isEqual);
  const { outcome, reload } = useFetchUnlessKnown(useSelector(selectAreFriendsKnown), useListFriendsRequest());
  const add = () => {
    navigation.navigate('NewFriend');
    logFirebaseEvent('tap_add_friend');
  };
  return (
    <SelectionList
      testID="friends"
      optionTestID="friend"
      options={friends}
      choice={route.params.selected || undefined}
      emit={emit}
      close={close}
    >
      <NoRows
        outcome={outcome}
        errorMessage={t('select-member-error', 'Your members could not be loaded. Tap to try again.')}
        reload={reload}
      >
        {friends.length === 0 && (
          <TextComponent>{t('select-member-none', 'You have not added any members yet.')}</TextComponent>
        )}
      </NoRows>
      {canAdd && (
        <>
          <ItemSeparator />
          <AddNewButton label={t('select-member-new-link', 'Add a member')} onPress={add} />
        </>
      )}
    </SelectionList>
  );
}
