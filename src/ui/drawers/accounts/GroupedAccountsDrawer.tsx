/*
 * Keeps an open list of account groups up to date without moving rows. The route parameters supply
 * the first groups, and each later `groups` event is merged into the shown state, so an account
 * keeps its place while new ones are appended. A chosen account leaves the drawer as a `select`
 * event with its id.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { DrawerScreenProps } from '../protocol';
import { DrawerContent, type DrawerContentProps } from './DrawerContent';
import { GroupedAccountsDrawerHandle } from './GroupedAccountsDrawerHandle';
import { preserveOrder } from './preserveOrder';

export type GroupedAccounts = Pick<DrawerContentProps, 'groups' | 'selected' | 'canAddExternalAccount'>;

export const DrawerEvents = { select: 'select', groups: 'groups' } as const;

/** Returns the latest groups, with the accounts in the order in which they are already shown. */
function preserveOrderInGroups(
  shown: GroupedAccounts['groups'],
  latest: GroupedAccounts['groups'],
): GroupedAccounts['groups'] {
  return latest.map(({ title, accountIds }) => {
    // Groups are matched by title. A title that is not shown yet has no known order, so its
    // accounts keep the latest one. With a, b shown and b, c, a arriving, the result is a, b, c.
    const shownIds = shown.find((group) => group.title === title)?.accountIds ?? [];
    return { title, accountIds: preserveOrder(shownIds, accountIds) };
  });
}

export function GroupedAccountsDrawer({ route, on, emit, close, dragToClose }: DrawerScreenProps<GroupedAccounts>) {
  const { selected, canAddExternalAccount } = route.params;
  const [groups, setGroups] = useState(route.params.groups);
  // The updater form reads the groups shown at that moment, so the effect doesn't depend on
  // `groups`. The result of `on` is handed to React as the effect's cleanup.
  useEffect(
    () =>
      on(DrawerEvents.groups, (latest: Pick<GroupedAccounts, 'groups'>) =>
        setGroups((shown) => preserveOrderInGroups(shown, latest.groups)),
      ),
    [on],
  );
  return (
    <View style={{ flexShrink: 1 }}>
      <DrawerContent
        groups={groups}
        selected={selected}
        canAddExternalAccount={canAddExternalAccount}
        onSelect={(accountId) => emit(DrawerEvents.select, { selected: accountId })}
        close={() => close()}
      />
      <GroupedAccountsDrawerHandle close={close} dragToClose={dragToClose} />
    </View>
  );
}
