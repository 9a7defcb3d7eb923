/*
 * Shows the member's negotiation history in one of four states. While the request is awaited there
 * is a loading view; after that a list takes over, which holds the bills, an error banner with a
 * retry, or an explanation that nothing has been submitted yet. useFetchedList supplies the bills,
 * the outcome and the retry for all of them.
 */
import { View } from 'react-native';
import { defaultApiOptions } from '@/api/fetchApi';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { fetchBillsharkBillsIfNeeded } from '@/store/thunks/fetches';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Loading } from '@/ui/alerts/Loading';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { COLUMN, PAGE } from '@/ui/screens/page';
import { Colors } from '@/ui/theme/Colors';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { Bill } from './Bill';
import { useFetchedList } from './useFetchedList';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    BillsharkStatus: undefined;
  }
}

const selectBills = ({ billsharkBills }: RootState) => billsharkBills;

/**
 * A single element for both the loading view and the empty state, so the two look alike when one
 * replaces the other.
 */
const BADGE = <PartnerBadge icon="receipt" />;

/** List of the bills that the member has submitted. */
export function BillsharkStatusScreen() {
  const { t } = useL10n();
  const { items: bills, outcome, reload } = useFetchedList(selectBills, fetchBillsharkBillsIfNeeded);
  if (outcome === 'awaited') {
    // The reload button only appears after the request has timed out.
    const patienceMs = defaultApiOptions.timeoutMilliseconds;
    // Returning here keeps the empty state from claiming that there is no history before the
    // response has arrived.
    return (
      <Loading
        titleText={t('billshark-title-loading', 'Fetching your bills')}
        icon={BADGE}
        timeoutMilliseconds={patienceMs}
      />
    );
  }
  // FlatList renders ListEmptyComponent only if there are no items. A failure therefore shows its
  // banner just when there are no bills to display; otherwise the known ones stay visible.
  return (
    <FlatListWithScrollContext
      data={bills}
      keyExtractor={({ bill_id }) => bill_id}
      renderItem={({ item }) => <Bill bill={item} />}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={
        outcome === 'failed' ? (
          <View style={PAGE}>
            <ErrorBanner
              visible
              message={t('billshark-error-bills', 'Your bills could not be loaded. Tap to try again.')}
              reload={reload}
            />
          </View>
        ) : (
          <EmptyState
            titleText={t('billshark-title-no-bills', 'We were not able to find any negotiation history')}
            icon={BADGE}
            style={SCREEN}
            statusText={t(
              'billshark-description-no-bills',
              'After you submit your first bill, you can view the status and history of the negotiation here',
            )}
          />
        )
      }
      style={SCREEN}
      contentContainerStyle={CONTENT}
    />
  );
}

/**
 * Defined outside the screen so that its identity stays the same. A component created during
 * rendering would be a new type each time, and React would mount all separators again.
 */
function Separator() {
  return <ItemSeparator style={SEPARATOR} />;
}

const SCREEN = { backgroundColor: Colors.WHITE };
/**
 * flexGrow lets the content fill the height of the screen even when it is short, as with the empty
 * state. It stands after COLUMN so that it wins over a value from there.
 */
const CONTENT = { ...COLUMN, flexGrow: 1, paddingBottom: 40 };
const SEPARATOR = { marginVertical: 0, marginHorizontal: 20 };
