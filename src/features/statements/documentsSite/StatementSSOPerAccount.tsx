/*
 * Shows the internal accounts from the store as a list of rows, with a link to the tax documents
 * below them. A hook is told whether accounts are present, and its result drives the placeholder
 * that replaces the rows while the list is empty. The requests for documents start in the rows and
 * in the link, not here.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useFetchAccountsIfMissing } from '@/hooks/accounts/useFetchAccountsIfMissing';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { selectInternalAccounts } from '@/library';
import type { RootState } from '@/store/reducers';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { useListMargin } from '@/ui/lists/useListMargin';
import { Colors } from '@/ui/theme/Colors';
import { AccountRow } from './AccountRow';
import { TaxDocumentsLink } from './TaxDocumentsLink';

/**
 * Merges the route into the shared parameter map. The value undefined means that the screen takes
 * no parameters. The key starts with "Statements", unlike the component's name.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    StatementsSSOPerAccount: undefined;
  }
}

/** Account list for institutions with statements on an external site. Each row opens its account's statements. */
export function StatementSSOPerAccount() {
  const { t } = useL10n();
  const margin = useListMargin();
  const accounts = useSelector((state: RootState) => selectInternalAccounts(state));
  // The result is spread into the placeholder. FlatList renders the footer for an empty list too,
  // so the tax link doesn't depend on the accounts.
  const known = useFetchAccountsIfMissing(accounts.length > 0);
  return (
    <FlatListWithScrollContext
      data={accounts}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <AccountRow account={item} />}
      ItemSeparatorComponent={ItemSeparator}
      ListEmptyComponent={
        <ListPlaceholder
          {...known}
          errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
        />
      }
      ListFooterComponent={
        <View style={styles.footer}>
          <TaxDocumentsLink />
        </View>
      }
      style={styles.list}
      contentContainerStyle={[styles.content, { marginHorizontal: margin }]}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.WHITE },
  content: { padding: 20 },
  footer: { alignItems: 'flex-start', marginTop: 40 },
});
