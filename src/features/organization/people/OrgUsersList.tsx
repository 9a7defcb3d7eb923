/*
 * Renders users as rows that scroll, for both the team screen and the search. The caller supplies
 * the users and decides what stands above the rows or in their place.
 */
import { type FlatListProps, StyleSheet, View } from 'react-native';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useListMargin } from '@/ui/lists/useListMargin';
import { OrgUserRow } from './OrgUserRow';
import type { JoinedUser } from './orgUsers';

interface OrgUsersListProps extends Pick<FlatListProps<JoinedUser>, 'ListHeaderComponent' | 'ListEmptyComponent'> {
  orgUsers: JoinedUser[];
}

/**
 * With "handled", a tap on a row works at once while the keyboard is open; by default, the first
 * tap would only close the keyboard.
 */
export function OrgUsersList({ orgUsers, ...parts }: OrgUsersListProps) {
  const margin = useListMargin();
  return (
    <FlatListWithScrollContext
      {...parts}
      data={orgUsers}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <OrgUserRow orgUser={item} />}
      ItemSeparatorComponent={Separator}
      ListFooterComponent={Footer}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingHorizontal: margin }}
    />
  );
}

/**
 * Defined outside the list component so that its identity stays the same between renders. An
 * inline component would be mounted anew each time.
 */
function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

/** Space that lets the last row scroll above the floating buttons. */
function Footer() {
  return <View style={styles.footer} />;
}

/**
 * The floating buttons start at least 32 above the edge and are at least 48 high, which makes 80,
 * so a footer of 100 leaves a small gap.
 */
const styles = StyleSheet.create({
  separator: { marginVertical: 0, marginHorizontal: 20 },
  footer: { height: 100 },
});
