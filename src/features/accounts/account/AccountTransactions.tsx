import { memo, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { RowLoader } from '@/ui/lists/RowLoader';
import { TextComponent } from '@/ui/text/TextComponent';
import { LoadingFooter } from '../data/LoadingFooter';
import { TransactionHistoryHeader } from '../data/TransactionHistoryHeader';
import { useAccountTransactions } from '../data/useAccountTransactions';
import { TransactionsList } from '../transactions/TransactionsList';

interface AccountTransactionsProps {
  accountId: string;
  ListHeaderComponent: ReactElement;
}

/** The history of an account, below what else there is to say about it. */
export const AccountTransactions = memo(function AccountTransactions({
  accountId,
  ListHeaderComponent,
}: AccountTransactionsProps) {
  const { sections, fetchMoreTransactions } = useAccountTransactions(accountId);
  const bottomPadding = useDefaultBottomPadding();
  const isFetched = useSelector(({ transactions }: RootState) => accountId in transactions.accountsFetched);
  const isEmpty = sections.every(({ data }) => data.length === 0);
  return (
    <TransactionsList
      sections={sections}
      renderSectionHeader={() => <TransactionHistoryHeader accountId={accountId} />}
      ListHeaderComponent={ListHeaderComponent}
      ListFooterComponent={
        isFetched ? (
          <EndOfHistory isEmpty={isEmpty} />
        ) : (
          <RowLoader
            count={6}
            nestedPaddingFactor={1}
            customContainerStyle={[styles.loader, !isEmpty && styles.nextRow]}
          />
        )
      }
      // The newest come with the refresh, and the feed may have brought a few.
      onEndReached={isFetched ? fetchMoreTransactions : undefined}
      contentContainerStyle={bottomPadding}
    />
  );
});

function EndOfHistory({ isEmpty }: { isEmpty: boolean }) {
  const { t } = useL10n();
  return isEmpty ? (
    <TextComponent centered mediumGrey style={styles.empty}>
      {t('account-detail-text-no-transactions', 'No transactions yet')}
    </TextComponent>
  ) : (
    <LoadingFooter />
  );
}

const styles = StyleSheet.create({
  empty: { marginTop: 32, marginHorizontal: 20 },
  loader: { marginTop: 16, paddingHorizontal: 20 },
  // Where the row will stand that it waits for.
  nextRow: { marginTop: 25 },
});
