import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { defaultRenderItem, globalRenderItem, TransactionsList } from '../transactions/TransactionsList';
import { useSearchResults } from './useSearchResults';

interface SearchResultsProps {
  /** Empty for the newest transactions. */
  text: string;
  accountId?: string;
}

/** One search with all that it finds. */
export function SearchResults({ text, accountId }: SearchResultsProps) {
  const { sections, loading, hasFailed, isAnswered, fetchMoreTransactions } = useSearchResults(text, accountId);
  const { t } = useL10n();
  const bottomPadding = useDefaultBottomPadding();
  const isEmpty = sections.length === 0;
  if (isEmpty && hasFailed) {
    return (
      <EmptyState
        statusText={t('transactions-search-text-failed', 'We could not search your transactions. Please try again.')}
      />
    );
  }
  if (isEmpty && isAnswered && text) {
    return <EmptyState statusText={t('transactions-search-text-empty', 'No results found')} />;
  }
  return (
    <TransactionsList
      sections={sections}
      renderSectionHeader={({ section }) => <SectionHeader section={section} />}
      renderItem={accountId ? defaultRenderItem : globalRenderItem}
      loading={loading}
      onEndReached={isEmpty ? undefined : fetchMoreTransactions}
      contentContainerStyle={accountId ? bottomPadding : undefined}
    />
  );
}
