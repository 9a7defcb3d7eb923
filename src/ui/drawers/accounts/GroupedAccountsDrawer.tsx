import { View } from 'react-native';
import type { DrawerScreenProps } from '../protocol';
import { DrawerContent, type DrawerContentProps } from './DrawerContent';
import { GroupedAccountsDrawerHandle } from './GroupedAccountsDrawerHandle';

export type GroupedAccounts = Pick<DrawerContentProps, 'groups' | 'selected' | 'canAddExternalAccount'>;

export const DrawerEvents = { select: 'select' } as const;

/** The accounts that a field offers, of which one is chosen. */
export function GroupedAccountsDrawer({ route, emit, close, dragToClose }: DrawerScreenProps<GroupedAccounts>) {
  const { groups, selected, canAddExternalAccount } = route.params;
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
