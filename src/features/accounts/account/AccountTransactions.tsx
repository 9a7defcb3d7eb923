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
  /** Until then the history waits: it would be pushed down while somebody reads it. */
  isHeadKnown: boolean;
  ListHeaderComponent: ReactElement;
}

/** The history of an account, below what else there is to say about it. */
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
  // Pending ones may be all there are.
  const arePendingKnown = useSelector((state: RootState) => selectArePendingTransactionsLoaded(state, accountId));
  const isKnown = isFetched && (arePendingKnown || !isEmpty);
  const hasFailedToRefresh = AccountLoading.useLoadingState(REFRESH_FAILED);
  const hasRefreshFailed = hasFailedToRefresh && !isKnown;
  return (
    <TransactionsList
      sections={sections}
      // The title stands above the list, because a list with a row is laid out at once, and then again with the history.
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {isHeadKnown && <TransactionHistoryHeader accountId={accountId} />}
          {/* Where they would stand: nobody looks for the newest at the end. */}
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
      // The newest come with the refresh, and the feed may have brought a few.
      onEndReached={isFetched ? fetchMoreTransactions : undefined}
      contentContainerStyle={bottomPadding}
    />
  );
});

const REFRESH_FAILED = ['transactionsFailed'] as const;

/** Keeps anybody from taking what is known for all there is. */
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
  // Where the row will stand that it waits for.
  nextRow: { marginTop: 25 },
});
