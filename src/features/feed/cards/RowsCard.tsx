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
  /** Number of placeholder rows before the first response. */
  expectedRows: number;
  loaderTestID?: string;
  testID: string;
}

/** A card with a list of rows, and its loading, error and empty states. */
export function RowsCard(props: RowsCardProps) {
  const { hasError, loudRefresh, labels, testID } = props;
  return (
    // On Android, the card's elevation would place it above its sticky header. This parent view prevents that.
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
  // After a failed request, the empty state would be wrong: there may be rows on the server.
  return hasError ? null : <Empty title={labels.emptyTitle} description={labels.emptyDescription} />;
}

const styles = StyleSheet.create({
  // The card begins behind its sticky header.
  card: { paddingTop: CARD_HEADER_HEIGHT, gap: 20 },
});
