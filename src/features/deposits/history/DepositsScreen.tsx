/*
 * Shows the deposit history as a list that can be refreshed and that loads older deposits at its
 * end. All data and loading states come from `useDeposits`, and this screen decides where they
 * appear. With nothing to show yet, a placeholder or an error fills the screen. Once there is a
 * list, slow or failed loading of the newest deposits only adds a row at its top.
 */
import { StyleSheet, View } from 'react-native';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { RowLoader } from '@/ui/lists/RowLoader';
import { FormScreen } from '@/ui/screens/FormScreen';
import { COLUMN } from '@/ui/screens/page';
import { EarlyTapGuardRow } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { CheckAndCameraIllustration } from './CheckAndCameraIllustration';
import { Deposit } from './Deposit';
import { useDeposits } from './useDeposits';

/**
 * Registers the route without parameters, so it can be opened by its name alone.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Deposits: undefined;
  }
}

export function DepositsScreen() {
  const { t } = useL10n();
  const { deposits, outcome, isOld, isLate, reload, isRefreshing, refresh, fetchMore } = useDeposits();
  const notice = useInstitution()?.rdc_info;
  // Stored deposits or a running refresh already count as answered, so this page does not replace
  // a visible list while new data loads.
  if (outcome !== 'answered') {
    return (
      <FormScreen>
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('deposits-error-message', 'We cannot load your deposits. Please tap to try again.')}
          reload={reload}
        />
      </FormScreen>
    );
  }
  // The extra row is an undefined item with the key "newest": three deposits become four rows, and
  // the deposits keep their own keys. An error takes precedence over the loader in that row. As
  // the row counts as data, the empty state is not shown together with it.
  return (
    <View style={styles.screen}>
      {notice ? (
        <View style={styles.notice}>
          <TextComponent p1 centered style={styles.noticeText}>
            {notice}
          </TextComponent>
        </View>
      ) : null}
      <FlatListWithScrollContext
        testID="deposits"
        // A placeholder row for new deposits moves the other rows, so `EarlyTapGuardRow` ignores taps for a moment.
        data={isOld || isLate ? [undefined, ...deposits] : deposits}
        keyExtractor={(deposit) => deposit?.id ?? 'newest'}
        renderItem={({ item: deposit }) =>
          deposit ? (
            <Deposit data={deposit} />
          ) : (
            <View style={styles.newest}>
              {isOld ? (
                <ErrorBanner
                  visible
                  message={t('deposits-error-latest', 'We cannot load your latest deposits. Please tap to try again.')}
                  reload={refresh}
                />
              ) : (
                <RowLoader nestedPaddingFactor={1} />
              )}
            </View>
          )
        }
        CellRendererComponent={EarlyTapGuardRow}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          <EmptyState
            titleText={t('deposits-title-empty', 'No deposit history')}
            icon={<CheckAndCameraIllustration />}
            statusText={t('deposits-description-empty', 'When you make a mobile deposit it will show up here')}
          />
        }
        contentContainerStyle={deposits.length > 0 ? styles.content : styles.empty}
        refreshing={isRefreshing}
        onRefresh={refresh}
        onEndReached={fetchMore}
      />
    </View>
  );
}

/**
 * Defined outside the screen so that it stays the same component on each render. An inline
 * function would make the list mount its separators anew.
 */
function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

/**
 * `empty` lets the content fill the whole list when there are no deposits, while `content` leaves
 * room below the last row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  notice: { paddingVertical: 12, paddingHorizontal: 20, backgroundColor: Colors.PRIMARY_10 },
  noticeText: { color: Colors.NEVER_RED },
  content: { ...COLUMN, paddingBottom: 40 },
  empty: { flexGrow: 1 },
  newest: { margin: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
