/*
 * Shows the field for the recipient, and opens a drawer in which a saved member is selected or a
 * new one is added. Both screens of the drawer report through the same "choose" event, so the form
 * gets an id in either case. The field keeps no state: it looks up the name for the given id in
 * the store.
 */
import isEqual from 'fast-deep-equal';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { selectAreFriendsLoaded, selectFriendOptions } from '@/store/slices/m2m';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import DropdownSelector from '@/ui/selectors/fields/DropdownSelector';
import { NewFriendScreen } from './NewFriendScreen';
import { SelectFriendScreen } from './SelectFriendScreen';

interface SelectFriendProps {
  /** Id of the selected member, or an empty string. */
  selected?: string;
  onSelect(friendId: string): void;
  error?: string;
}

/**
 * Returns the drawer for selecting a member. If the loaded list is empty and adding members is enabled, the drawer
 * opens with the form for a new one.
 */
function useSelectFriendDrawer({ selected = '', onSelect }: SelectFriendProps): DrawerController {
  const { t } = useL10n();
  // `SelectFriendScreen` reads the same feature for its button, so the button appears only if the
  // screen it leads to is in the drawer.
  const canAdd = useFeature().featureEnabled('olb_allow_add_member');
  const hasFriends = useSelector(selectFriendOptions, isEqual).length > 0;
  const areFriendsKnown = useSelector(selectAreFriendsLoaded);
  const list: DrawerScreenDescriptor<{ selected: string }> = {
    routeName: 'SelectFriend',
    component: SelectFriendScreen,
    title: t('select-member-title', 'Select a member'),
    initialParams: { selected },
  };
  const adding: DrawerScreenDescriptor = {
    routeName: 'NewFriend',
    component: NewFriendScreen,
    title: t('form-add-member-title', 'Add a new member'),
    fullScreen: true,
    disableDefaultBottomPadding: true,
  };
  // While the members aren't loaded, an empty list proves nothing, so the drawer begins with the
  // list. With zero loaded members it begins with the form.
  const beginsWithAdding = canAdd && areFriendsKnown && !hasFriends;
  // There is at least one screen in every case, since the list is left out only if adding is
  // enabled.
  const drawer = useDrawer([...(beginsWithAdding ? [] : [list]), ...(canAdd ? [adding] : [])]);
  useEffect(() => {
    drawer.on('choose', ({ choice }: { choice: string }) => onSelect(choice));
  }, [drawer, onSelect]);
  return drawer;
}

export function SelectFriend(props: SelectFriendProps) {
  const { t } = useL10n();
  const { open } = useSelectFriendDrawer(props);
  // If the selected member is no longer in the list, nothing is found and the placeholder appears,
  // although the form still holds the old id.
  const friend = useSelector(selectFriendOptions, isEqual).find(({ id }) => id === props.selected);
  return (
    <DropdownSelector
      label={t('form-member-label', 'To')}
      placeholder={t('form-member-placeholder', 'Member')}
      selected={friend?.value}
      onPress={open}
      error={props.error}
      testID="select-friend-dropdown"
    />
  );
}
