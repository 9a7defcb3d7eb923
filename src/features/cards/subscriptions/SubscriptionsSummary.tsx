/*
 * Requests a card's recurring payments and shows them as a chart with the selected month's
 * transactions below. Requests and display are linked through the store rather than through a
 * return value: the effect sends the request, and the chart data hook supplies what is known for
 * the card. Data that is already there stays visible while a new request runs or fails.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { entities, modules } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { LongList } from '@/ui/lists/LongList';
import { COLUMN } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { SubscriptionRow } from './SubscriptionRow';
import { SubscriptionsChart } from './SubscriptionsChart';

type ChartData = ReturnType<typeof modules.subscriptions.useSubscriptionsChartData>;

/** Chart and list of a card's recurring payments. The selected month stays the same when the card changes. */
export function SubscriptionsSummary({ cardId }: { cardId: string }) {
  // Called outside the component with the key, because a new key discards the state below it, and
  // the selected month would be lost with it.
  const chartData = modules.subscriptions.useSubscriptionsChartData(cardId);
  // The key creates a separate request for each card, which doesn't wait for another card's response.
  return <CardSummary key={cardId} cardId={cardId} chartData={chartData} />;
}

function CardSummary({ cardId, chartData }: { cardId: string; chartData: ChartData }) {
  const { t } = useL10n();
  const bottomPadding = useDefaultBottomPadding();
  const request = entities.subscriptions.useSubscriptionRequests();
  const { send, loading } = request;
  const outcome = useLastOutcome([request]);
  // Runs when the component mounts, which the key causes for each change of card. Known data is
  // therefore requested again too.
  useEffect(() => send(cardId), [send, cardId]);
  if (!chartData) {
    return (
      <View style={styles.content}>
        <ListPlaceholder
          outcome={loading ? 'awaited' : outcome}
          errorMessage={t(
            'card-subscriptions-error-message',
            'We cannot load your recurring transactions. Please tap to try again.',
          )}
          reload={() => send(cardId)}
        >
          <TextComponent p1 dark>
            {t('card-subscriptions-empty', 'This card has no recurring transactions.')}
          </TextComponent>
        </ListPlaceholder>
      </View>
    );
  }
  // A month without payments shows the chart alone. Otherwise each row but the first has a
  // separator above it, so three rows get two separators. The id is left out of the spread because
  // the row has no such property.
  const { selectedTransactions } = chartData;
  return (
    <ScrollViewWithScrollContext
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, bottomPadding]}
    >
      <SubscriptionsChart chartData={chartData} />
      {selectedTransactions.length > 0 && (
        <LongList
          items={selectedTransactions}
          renderRow={({ id, ...transaction }, index) => (
            <>
              {index > 0 && <ItemSeparator style={styles.separator} />}
              <SubscriptionRow cardId={cardId} {...transaction} />
            </>
          )}
          style={styles.box}
        />
      )}
    </ScrollViewWithScrollContext>
  );
}

/**
 * The box's vertical padding of 8 and the row's own 12 add up to 20 above the first row, the same
 * as the horizontal padding.
 */
const styles = StyleSheet.create({
  content: { ...COLUMN, paddingHorizontal: 20, gap: 20 },
  box: {
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  separator: { marginVertical: 0 },
});
