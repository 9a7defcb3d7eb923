import { useCallback, useEffect, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { fetchCards } from '@/store/thunks/fetches';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { Loading } from '@/ui/alerts/Loading';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { sharedStyles } from '@/ui/theme/sharedStyles';
import { PaymentCard } from './PaymentCard';

/** The member's cards at an institution that has no card controls. */
export function CardScreen() {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { data, lastUpdated } = useSelector((state: RootState) => state.cards);
  const [isLoading, setIsLoading] = useState(true);
  const load = useCallback(async () => {
    setIsLoading(true);
    await dispatch(fetchCards());
    setIsLoading(false);
  }, [dispatch]);
  useEffect(() => {
    load();
  }, [load]);

  // Only a bank that has answered can say that there are none.
  if (isLoading || lastUpdated === null) {
    return (
      <Loading
        titleText={t('cards-title-loading', 'Loading your cards')}
        statusText={t('cards-description-loading', 'Please hold while we fetch your cards')}
        icon={<Icon icon="credit-card" size={68} />}
        reload={load}
      />
    );
  }
  return (
    <FlatList
      data={Object.entries(data)}
      keyExtractor={([id]) => id}
      renderItem={({ item: [id, card] }) => <PaymentCard card={{ id, ...card }} />}
      ListHeaderComponent={
        <TextComponent accessibilityRole="header" testID="cards-title" style={sharedStyles.scrollScreenHeader}>
          {t('screen-title-cards', 'Manage cards')}
        </TextComponent>
      }
      ListEmptyComponent={
        <TextComponent p1 dark style={styles.empty}>
          {t('card-controls-empty', 'You have no cards available for management in mobile banking at this time')}
        </TextComponent>
      }
      ItemSeparatorComponent={Separator}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.WHITE },
  content: { paddingBottom: 40 },
  empty: { margin: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
