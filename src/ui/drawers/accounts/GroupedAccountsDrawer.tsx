import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { DrawerScreenProps } from '../protocol';
import { DrawerContent, type DrawerContentProps } from './DrawerContent';
import { GroupedAccountsDrawerHandle } from './GroupedAccountsDrawerHandle';

export type GroupedAccounts = Pick<DrawerContentProps, 'groups' | 'selected' | 'canAddExternalAccount'>;

export const DrawerEvents = { select: 'select', groups: 'groups' } as const;

/**
 * The latest accounts in the order in which they are shown, new ones last: sorted by balance, two of them would change
 * places under a finger.
 */
function keepOrder(shown: GroupedAccounts['groups'], latest: GroupedAccounts['groups']): GroupedAccounts['groups'] {
  return latest.map(({ title, accountIds }) => {
    const before = shown.find((group) => group.title === title)?.accountIds ?? [];
    const [kept, added] = [
      before.filter((id) => accountIds.includes(id)),
      accountIds.filter((id) => !before.includes(id)),
    ];
    return { title, accountIds: [...kept, ...added] };
  });
}

/** The accounts that a field offers, of which one is chosen. */
export function GroupedAccountsDrawer({ route, on, emit, close, dragToClose }: DrawerScreenProps<GroupedAccounts>) {
  const { selected, canAddExternalAccount } = route.params;
  const [groups, setGroups] = useState(route.params.groups);
  useEffect(
    () =>
      on(DrawerEvents.groups, (latest: Pick<GroupedAccounts, 'groups'>) =>
        setGroups((shown) => keepOrder(shown, latest.groups)),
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
