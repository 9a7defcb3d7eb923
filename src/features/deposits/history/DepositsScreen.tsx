import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { refreshDeposits } from '@/store/older/actionCreators';
import { allDepositsByDate, hasDepositsLoaded, hasMoreDeposits } from '@/store/older/selectors';
import type { RootState } from '@/store/reducers';
import { fetchDepositsIfNeeded } from '@/store/thunks/fetches';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Loading } from '@/ui/alerts/Loading';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { DARK } from '@/ui/theme/sharedStyles';
import { CheckWithCamera } from './CheckWithCamera';
import { Deposit } from './Deposit';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Deposits: undefined;
  }
}

/** The checks that the member has deposited, the latest first. */
export function DepositsScreen() {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const deposits = useSelector(allDepositsByDate);
  const hasLoaded = useSelector(hasDepositsLoaded);
  const hasMore = useSelector(hasMoreDeposits);
  const isRefreshing = useSelector((state: RootState) => state.deposits.isRefreshing);
  const notice = useInstitution()?.rdc_info;
  useEffect(() => {
    dispatch(fetchDepositsIfNeeded());
  }, [dispatch]);

  if (!hasLoaded) {
    return (
      <Loading
        icon={<Icon aria-hidden icon="profile" fallbackIcon="user" size={68} color={DARK} />}
        reload={() => dispatch(fetchDepositsIfNeeded())}
      />
    );
  }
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
        data={deposits}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Deposit data={item} />}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          <EmptyState
            titleText={t('deposits-title-empty', 'No deposit history')}
            icon={<CheckWithCamera />}
            statusText={t('deposits-description-empty', 'When you make a mobile deposit it will show up here')}
          />
        }
        contentContainerStyle={styles.content}
        refreshing={isRefreshing}
        onRefresh={() => {
          dispatch(refreshDeposits());
          dispatch(fetchDepositsIfNeeded());
        }}
        onEndReached={() => {
          if (hasMore) {
            dispatch(fetchDepositsIfNeeded({ offset: deposits.length }));
          }
        }}
      />
    </View>
  );
}

function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  notice: { paddingVertical: 12, paddingHorizontal: 20, backgroundColor: Colors.PRIMARY_10 },
  noticeText: { color: Colors.PRIMARY },
  content: { flexGrow: 1, paddingBottom: 40 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
