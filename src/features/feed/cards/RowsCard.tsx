import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/cards/FeedCard';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { RowLoader } from '@/ui/lists/RowLoader';
import { CARD_HEADER_HEIGHT } from './CardHeader';
import { Empty } from './Empty';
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
export function RowsCard(props: RowsCardProps) {
  const { hasError, loudRefresh, labels, testID } = props;
  return (
    // Android draws the card's shadow, and with it the card, above a header beside it. Inside a view it stays below.
    <View collapsable={false}>
      <Card hasStickyHeader testID={testID} style={styles.card}>
        <ErrorBanner visible={hasError} message={labels.errorMessage} reload={loudRefresh} />
        <Rows {...props} />
      </Card>
    </View>
  );
}

function Rows({ rows, loading, hasError, labels, expectedRows, loaderTestID }: RowsCardProps) {
  if (loading) {
    return <RowLoader count={rows.length || expectedRows} testID={loaderTestID} />;
  }
  if (rows.length > 0) {
    return <List rows={rows} />;
  }
  // Whoever couldn't ask doesn't know that there is nothing.
  return hasError ? null : <Empty title={labels.emptyTitle} description={labels.emptyDescription} />;
}

const styles = StyleSheet.create({
  // The header brings the space above the rows.
  card: { paddingTop: CARD_HEADER_HEIGHT, gap: 20 },
});
