/*
 * Fetches the member's cards into the Redux store and lists them from there. The request's outcome
 * and the store's `lastUpdated` together choose between three views: loading, an error with a
 * retry, and the list. The fetched data isn't kept in the component, so the list shows whatever
 * the store holds.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { useStoredRequest } from '@/library';
import { receiveCards } from '@/store/older/actionCreators';
import type { RootState } from '@/store/reducers';
import { Loading } from '@/ui/alerts/Loading';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { FormScreen } from '@/ui/screens/FormScreen';
import { COLUMN } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { sharedStyles } from '@/ui/theme/sharedStyles';
import { PaymentCard } from './PaymentCard';

/** List of the member's cards, for institutions without card controls. */
export function CardScreen() {
  const { t } = useL10n();
  // `data` is an object with the card ids as keys, and `lastUpdated` is null as long as no cards
  // were stored.
  const { data, lastUpdated } = useSelector((state: RootState) => state.cards);
  const { outcome, reload } = useFetchIfMissing(
    false,
    useStoredRequest({
      action: () => ({ url: 'cards/', options: { method: 'GET' } }),
      store: receiveCards,
      // Allows a reload while a slow request is still running.
      whileBusy: 'sendBeside',
    }),
  );
  // Checked first, because `lastUpdated` is also null during the first request, which would
  // otherwise show the error.
  if (outcome === 'awaited') {
    return (
      <Loading
        titleText={t('cards-title-loading', 'Loading your cards')}
        statusText={t('cards-description-loading', 'Please hold while we fetch your cards')}
        icon={<Icon aria-hidden icon="credit-card" size={68} />}
        reload={reload}
      />
    );
  }
  // The request is no longer awaited but nothing was ever stored. If cards from an earlier request
  // exist, they are listed instead of this error.
  if (lastUpdated === null) {
    return (
      <FormScreen>
        <ErrorBanner
          visible
          message={t('cards-drawer-error-message', 'We cannot load your cards. Please tap to try again.')}
          reload={reload}
        />
      </FormScreen>
    );
  }
  // Also reached with an empty `data` object, which means that the member has no cards and shows
  // the empty text. `Object.entries` puts ids that look like integers first, in ascending order,
  // and the others in the order of insertion.
  return (
    <FlatListWithScrollContext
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

/**
 * Defined outside the screen, so the list gets the same component type on each render and doesn't
 * remount its separators.
 */
function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.WHITE },
  content: { ...COLUMN, paddingBottom: 40 },
  empty: { margin: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
