/*
 * Shows the outcome of one transaction search: an error, a "no results" text or the list of
 * sections. `useSearchResults` supplies the sections and the state of the request, and the same
 * `fetchMoreTransactions` serves both scrolling and the retry after an error.
 */
import { StyleSheet, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { defaultRenderItem, globalRenderItem, TransactionsList } from '../transactions/TransactionsList';
import { useSearchResults } from './useSearchResults';

interface SearchResultsProps {
  /** Search text. If empty, the newest transactions are shown. */
  text: string;
  /**
   * Limits the search to one account. If undefined, all accounts are searched.
   */
  accountId?: string;
}

export function SearchResults({ text, accountId }: SearchResultsProps) {
  const { sections, loading, hasFailed, isAnswered, fetchMoreTransactions } = useSearchResults(text, accountId);
  const { t } = useL10n();
  const bottomPadding = useDefaultBottomPadding();
  const isEmpty = sections.length === 0;
  const failure = hasFailed ? (
    <View style={styles.failure}>
      <ErrorBanner
        visible
        message={t(
          'transactions-search-text-failed',
          'We could not search your transactions. Please tap to try again.',
        )}
        reload={fetchMoreTransactions}
      />
    </View>
  ) : undefined;
  // Must come before the check for no results. An error replaces the whole view only if nothing
  // has been loaded.
  if (isEmpty && failure) {
    return failure;
  }
  // `isAnswered` keeps "No results found" from appearing while the first request is still running.
  if (isEmpty && isAnswered && text) {
    return <EmptyState statusText={t('transactions-search-text-empty', 'No results found')} />;
  }
  // While the list is empty, reaching its end fetches nothing, because `useSearchResults` requests
  // the first page by itself.
  return (
    <TransactionsList
      sections={sections}
      renderSectionHeader={({ section }) => <SectionHeader section={section} />}
      renderItem={accountId ? defaultRenderItem : globalRenderItem}
      loading={loading}
      // If a later page fails, the error is shown below the results loaded so far.
      ListFooterComponent={failure}
      onEndReached={isEmpty ? undefined : fetchMoreTransactions}
      contentContainerStyle={accountId ? bottomPadding : undefined}
    />
  );
}

const styles = StyleSheet.create({ failure: { padding: 20 } });
