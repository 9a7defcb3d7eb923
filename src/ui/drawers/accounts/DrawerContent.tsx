/*
 * Lists accounts under sticky headings and lets the member select or deselect one. `toListItems`
 * flattens the groups into headings and account rows, which `useIncrementalRows` renders. A tap
 * goes through `press`, which updates the local choice, reports it with `onSelect` and, for a new
 * account, closes the drawer after a delay. Until the accounts are known, a placeholder follows
 * the rows. The button for adding an account waits for that answer and for the last row.
 */
import { useContext, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAutoRefreshAccounts } from '@/hooks/accounts/useAutoRefreshAccounts';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useStableCallback } from '@/hooks/useStableCallback';
import { useL10n } from '@/l10n';
import type { AccountGroup } from '@/library';
import { triggerHaptic } from '@/platform/haptics';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { useIncrementalRows } from '@/ui/lists/useIncrementalRows';
import { Colors } from '@/ui/theme/Colors';
import { DrawerHeader } from '../frame/DrawerHeader';
import { AccountItem } from './AccountItem';
import { AddAccountContext } from './AddAccountContext';
import { useTranslatedSectionHeaders } from './useTranslatedSectionHeaders';

/** Time to see the selected account before the drawer closes. */
const CLOSE_DELAY_MS = 400;

/**
 * Shown as a heading without rows if there are no groups. This title claims that no account is
 * eligible, so it needs an answer first. Until then, `UNKNOWN_ACCOUNTS` takes its place.
 */
const NO_ACCOUNTS = [{ title: 'No eligible accounts', accountIds: [] }];
const UNKNOWN_ACCOUNTS = [{ title: 'Accounts', accountIds: [] }];

export interface DrawerContentProps {
  groups: readonly Pick<AccountGroup, 'title' | 'accountIds'>[];
  selected?: string;
  canAddExternalAccount: boolean;
  /** The id is empty after deselection. */
  onSelect(accountId: string): void;
  close(): void;
}

/** Returns the rows of the list. Row ids contain the group, because a favourite account is in two groups. */
function toListItems(groups: DrawerContentProps['groups'], choice: string) {
  // With two groups that hold [a, b] and [a], the account rows are account-0-0, account-0-1 and
  // account-1-0. If a is chosen, both of its rows are selected.
  return groups.flatMap(({ title, accountIds }, section) => [
    { id: title, title },
    ...accountIds.map((accountId, row) => ({
      id: `account-${section}-${row}`,
      accountId,
      isFirst: row === 0,
      isSelected: accountId === choice,
    })),
  ]);
}

export function DrawerContent({ groups, selected = '', canAddExternalAccount, onSelect, close }: DrawerContentProps) {
  // Starts as `selected` and then changes only through presses, so the check mark moves even if
  // the parent doesn't pass a new `selected`.
  const [choice, setChoice] = useState(selected);
  const { addSmartTimeout } = useSmartTimer();
  const translateTitle = useTranslatedSectionHeaders();
  const bottomPadding = useDefaultBottomPadding();
  const loadAddAccountPages = useContext(AddAccountContext);
  const { t } = useL10n();
  const known = useAutoRefreshAccounts(groups.length > 0);
  const isKnown = known.outcome === 'answered';
  // The pages are loaded only if the button may be shown. Without a provider of
  // `AddAccountContext`, there is no button.
  const AddAccountButton = canAddExternalAccount && isKnown ? loadAddAccountPages?.().AddAccountButton : undefined;

  // A double tap must not deselect the account.
  const isClosing = useRef(false);
  const press = useStableCallback((accountId: string) => {
    // After a new account was chosen, only a repeated tap on it is ignored. A tap on another
    // account still changes the choice.
    if (isClosing.current && accountId === choice) {
      return;
    }
    triggerHaptic('selection');
    const next = accountId === choice ? '' : accountId;
    setChoice(next);
    onSelect(next);
    // Deselection and a return to the account in `selected` don't start the timer.
    if (next && next !== selected) {
      isClosing.current = true;
      addSmartTimeout(close, CLOSE_DELAY_MS);
    }
  });
  const none = isKnown ? NO_ACCOUNTS : UNKNOWN_ACCOUNTS;
  const entries = toListItems(groups.length > 0 ? groups : none, choice);
  // Only headings have a `title` key, which tells the two kinds of entries apart here and in
  // `stickyHeaderIndices`.
  const { rows, isWhole } = useIncrementalRows(entries, (entry) =>
    'title' in entry ? (
      <View style={styles.header}>
        <DrawerHeader title={translateTitle(entry.title)} />
      </View>
    ) : (
      <>
        {!entry.isFirst && <ItemSeparator style={styles.separator} />}
        <AccountItem
          accountId={entry.accountId}
          isSelected={entry.isSelected}
          onPress={() => press(entry.accountId)}
          testID={entry.id}
        />
      </>
    ),
  );
  // Sticky indices count the children of the scroll view, so `rows` has to come first and keep the
  // order of `entries`.
  return (
    <ScrollViewWithScrollContext
      bounces={false}
      showsVerticalScrollIndicator={false}
      // The close button lies over the top of the list. With sticky headings, it never covers an account.
      stickyHeaderIndices={entries.flatMap((entry, index) => ('title' in entry ? index : []))}
      contentContainerStyle={bottomPadding}
    >
      {rows}
      {!isKnown && (
        <View style={styles.unknown}>
          <ListPlaceholder
            {...known}
            errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
          />
        </View>
      )}
      {AddAccountButton && isWhole && <AddAccountButton separator={groups.length > 0} />}
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({
  // `DrawerHeader` is translucent, so the rows would be visible behind the heading.
  header: { backgroundColor: Colors.WHITE },
  unknown: { padding: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
