import { FlashList } from '@shopify/flash-list';
import { memo, type ReactElement, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useListMargin } from '@/ui/lists/useListMargin';
import { Colors } from '@/ui/theme/Colors';
import { Footer } from '../data/LoadingFooter';
import { TransactionRow } from './TransactionRow';
import { TransactionRowGlobal } from './TransactionRowGlobal';
import { END_THRESHOLD, useEndReachedHandler } from './useEndReachedHandler';
import { useRestoreScrollPosition } from './useRestoreScrollPosition';

/** Number of rows that fill the tallest phone. */
const FIRST_ROWS = 12;

export interface TransactionSection {
  title: string;
  data: readonly TransactionRecord[];
}

/** Row of the list: a transaction or a section header. */
type Item = TransactionSection | TransactionRecord;

interface ItemProps {
  item: TransactionRecord;
}

interface TransactionsListProps {
  sections: readonly TransactionSection[];
  /** If undefined, the sections have no headers. */
  renderSectionHeader?: (props: { section: TransactionSection }) => ReactElement | null;
  renderItem?: (props: ItemProps) => ReactElement | null;
  ListHeaderComponent?: ReactElement;
  ListEmptyComponent?: ReactElement;
  /** Shown instead of the loading spinner. */
  ListFooterComponent?: ReactElement;
  loading?: boolean;
  /** Called once for each drag that reaches the end of the list. */
  onEndReached?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

function isSection(item: Item): item is TransactionSection {
  return 'data' in item;
}

/** Returns different keys for a pending transaction and for the posted one that replaces it. */
export function keyExtractor({ id, settled_at, description = '', amount }: TransactionRecord): string {
  return settled_at ? id : `pending-${id}${description}${amount}`;
}

export function SectionSeparator() {
  return <View style={styles.sectionSeparator} />;
}

export function ItemSep() {
  return <ItemSeparator style={styles.itemSeparator} />;
}

function Separator({ leadingItem, trailingItem }: { leadingItem: Item; trailingItem: Item }) {
  return isSection(leadingItem) || isSection(trailingItem) ? <SectionSeparator /> : <ItemSep />;
}

export function defaultRenderItem({ item }: ItemProps) {
  return <TransactionRow transaction={item} style={styles.row} />;
}

export function globalRenderItem({ item }: ItemProps) {
  return <TransactionRowGlobal transaction={item} style={styles.row} />;
}

/** Virtualised list of transactions in sections. A row re-renders only when its own record changes. */
export const TransactionsList = memo(function TransactionsList({
  sections,
  renderSectionHeader,
  renderItem = defaultRenderItem,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
  loading,
  onEndReached,
  contentContainerStyle,
  testID = 'transactions-list',
}: TransactionsListProps) {
  const [isAtTop, setIsAtTop] = useState(true);
  const margin = useListMargin();
  const endOfList = useEndReachedHandler(onEndReached);
  const { listRef, keepPlace, restorePlace } = useRestoreScrollPosition<Item>();
  const items = sections.flatMap((section): Item[] => [...(renderSectionHeader ? [section] : []), ...section.data]);
  return (
    <View onLayout={restorePlace} style={styles.list}>
      <FlashList
        {...endOfList}
        // The first batch fills the screen. Scrolling increases `drawDistance`, because slow phones render rows late.
        overrideProps={{ ...endOfList.overrideProps, initialDrawBatchSize: FIRST_ROWS }}
        drawDistance={isAtTop ? 100 : 400}
        // After a jump to the end, dozens of recycled rows would stay mounted and slow down scrolling.
        maxItemsInRecyclePool={4}
        ref={listRef}
        testID={testID}
        data={items}
        keyExtractor={(item) => (isSection(item) ? `section-${item.title}` : keyExtractor(item))}
        getItemType={(item) => (isSection(item) ? 'section' : 'transaction')}
        renderItem={({ item }) =>
          isSection(item) ? (renderSectionHeader?.({ section: item }) ?? null) : renderItem({ item })
        }
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={ListHeaderComponent}
        ListEmptyComponent={ListEmptyComponent}
        ListFooterComponent={ListFooterComponent ?? <Footer loading={loading} />}
        onEndReachedThreshold={END_THRESHOLD}
        automaticallyAdjustContentInsets={false}
        scrollEventThrottle={2}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          setIsAtTop(contentOffset.y <= 0);
          keepPlace(contentOffset.y);
        }}
        // New transactions appear at the top of the list. Further down, they must not move the rows on the screen.
        maintainVisibleContentPosition={{ disabled: isAtTop }}
        contentContainerStyle={[{ paddingHorizontal: margin }, contentContainerStyle]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1, width: '100%', backgroundColor: Colors.WHITE },
  sectionSeparator: { height: 16 },
  itemSeparator: { marginHorizontal: 20 },
  row: { paddingHorizontal: 20 },
});
