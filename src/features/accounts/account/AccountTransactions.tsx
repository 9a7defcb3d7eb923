import { memo, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectArePendingTransactionsLoaded } from '@/store/slices/pendingTransactions';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { RowLoader } from '@/ui/lists/RowLoader';
import { TextComponent } from '@/ui/text/TextComponent';
import accountEventBus from '../data/AccountEvents';
import { AccountLoading } from '../data/AccountLoading';
import { LoadingFooter } from '../data/LoadingFooter';
import { TransactionHistoryHeader } from '../data/TransactionHistoryHeader';
import { useAccountTransactions } from '../data/useAccountTransactions';
import { SectionSeparator, TransactionsList } from '../transactions/TransactionsList';

interface AccountTransactionsProps {
  accountId: string;
  /** True once the content above the history has loaded. The history is hidden until then, so that it never jumps. */
  isHeadKnown: boolean;
  ListHeaderComponent: ReactElement;
}

export const AccountTransactions = memo(function AccountTransactions({
  accountId,
  isHeadKnown,
  ListHeaderComponent,
}: AccountTransactionsProps) {
  const { sections: known, fetchMoreTransactions, hasFailed } = useAccountTransactions(accountId);
  const sections = isHeadKnown ? known : [];
  const bottomPadding = useDefaultBottomPadding();
  const olderPage = useSelector(({ transactions }: RootState) => transactions.accountsFetched[accountId]);
  const isFetched = olderPage !== undefined && isHeadKnown;
  const isEmpty = sections.every(({ data }) => data.length === 0);
  // Some accounts have only pending transactions, so the empty state isn't shown before these have loaded.
  const arePendingKnown = useSelector((state: RootState) => selectArePendingTransactionsLoaded(state, accountId));
  const isKnown = isFetched && (arePendingKnown || !isEmpty);
  const hasFailedToRefresh = AccountLoading.useLoadingState(REFRESH_FAILED);
  const hasRefreshFailed = hasFailedToRefresh && !isKnown;
  return (
    <TransactionsList
      sections={sections}
      // Contains the history's title, because a row for it would cause an extra layout before the transactions load.
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {isHeadKnown && <TransactionHistoryHeader accountId={accountId} />}
          {/* The error for missing pending transactions is shown at the top, because they are the newest. */}
          {hasFailedToRefresh && isKnown && !arePendingKnown && (
            <TransactionsError isEmpty={false} reload={accountEventBus.refreshHighPriority} />
          )}
          <SectionSeparator />
        </>
      }
      ListFooterComponent={
        hasRefreshFailed || (hasFailed && olderPage) ? (
          <>
            <TransactionsError
              isEmpty={isEmpty}
              reload={hasRefreshFailed ? accountEventBus.refreshHighPriority : fetchMoreTransactions}
            />
            <LoadingFooter />
          </>
        ) : isKnown ? (
          <EndOfHistory isEmpty={isEmpty} />
        ) : (
          <RowLoader
            count={6}
            nestedPaddingFactor={1}
            customContainerStyle={[styles.loader, !isEmpty && styles.nextRow]}
          />
        )
      }
      // The newest page is loaded before older ones, even if the feed has already stored a few transactions.
      onEndReached={isFetched ? fetchMoreTransactions : undefined}
      contentContainerStyle={bottomPadding}
    />
  );
});

const REFRESH_FAILED = ['transactionsFailed'] as const;

/** Error banner that says whether all or only some transactions are missing. */
function TransactionsError({ isEmpty, reload }: { isEmpty: boolean; reload(): void }) {
  const { t } = useL10n();
  const what = isEmpty ? 'your transactions' : 'some of your transactions';
  return (
    <View style={[styles.failure, !isEmpty && styles.besideRows]}>
      <ErrorBanner
        visible
        message={t('account-detail-transactions-error-message', `We cannot load ${what}. Please tap to try again.`, {
          someTransactions: isEmpty ? 0 : 1,
        })}
        reload={reload}
      />
    </View>
  );
}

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
  empty: { marginTop: 16, marginHorizontal: 20 },
  failure: { marginHorizontal: 20 },
  besideRows: { marginTop: 16 },
  loader: { paddingHorizontal: 20 },
  // Aligns the placeholder with the row that replaces it.
  nextRow: { marginTop: 25 },
});
