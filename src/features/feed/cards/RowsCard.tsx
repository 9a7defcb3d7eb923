import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/cards/FeedCard';
import { RowLoader } from '@/ui/lists/RowLoader';
import { CARD_HEADER_HEIGHT } from './CardHeader';
import { Empty } from './Empty';
import { ErrorBanner } from './ErrorBanner';
import { List } from './List';
import type { RowContent } from './Row';

interface RowsCardProps {
  rows: readonly RowContent[];
  loading: boolean;
  hasError: boolean;
  loudRefresh: () => void;
  labels: { errorMessage: string; emptyTitle: string; emptyDescription: string };
  /** How many rows are expected as long as none is known. */
  expectedRows: number;
  loaderTestID?: string;
  testID: string;
}

/** A card that lists what the bank tells. What failed is told above the rows that are known. */
export function RowsCard({
  rows,
  loading,
  hasError,
  loudRefresh,
  labels,
  expectedRows,
  loaderTestID,
  testID,
}: RowsCardProps) {
  return (
    // Android draws the card's shadow, and with it the card, above a header beside it. Inside a view it stays below.
    <View collapsable={false}>
      <Card hasStickyHeader testID={testID} style={styles.card}>
        <ErrorBanner visible={hasError} message={labels.errorMessage} reload={loudRefresh} />
        {loading && <RowLoader count={rows.length || expectedRows} testID={loaderTestID} />}
        {!loading && <List rows={rows} />}
        {/* Whoever couldn't ask doesn't know that there is nothing. */}
        {!loading && !hasError && rows.length === 0 && (
          <Empty title={labels.emptyTitle} description={labels.emptyDescription} />
        )}
      </Card>
    </View>
  );
}

/** The header brings the space above the rows. */
const styles = StyleSheet.create({ card: { paddingTop: CARD_HEADER_HEIGHT } });
