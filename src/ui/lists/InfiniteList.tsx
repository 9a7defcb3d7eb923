import {
  type ComponentType,
  createContext,
  type ReactElement,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import { type FlatList, type FlatListProps, Platform, RefreshControl, StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { useObjectMemo } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { COLUMN } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

export interface InfiniteListRequests<Item> {
  /** Requests the first page once, on mount. */
  initial?: { fetch?(): void; loading: boolean };
  /** Requests items newer than the first item, on pull-to-refresh. */
  moreTop?: { fetch(first?: Item): void; loading: boolean };
  /** Requests the next page when the member reaches the end of the list. */
  moreBottom?: { fetch(count: number, last: Item): void; loading: boolean };
}

type PassedOn<Item> = Omit<
  FlatListProps<Item>,
  'data' | 'renderItem' | 'CellRendererComponent' | 'ItemSeparatorComponent'
>;

interface InfiniteListProps<Item> extends PassedOn<Item> {
  list: readonly Item[];
  renderItem(row: { item: Item; index: number }): ReactElement | null;
  requests?: InfiniteListRequests<Item>;
  /** Loading state, shown until the first page has loaded. */
  initialLoadComponent?: ReactElement | null;
  listEmptyComponent?: ReactElement | null;
  /** Null removes the default separator. */
  ItemSeparatorComponent?: ComponentType | null;
  disableItemLayoutAnimation?: boolean;
  innerRef?: Ref<FlatList<Item>>;
}

/** Browsers don't support pull-to-refresh, and would flip an inverted list with a `RefreshControl` twice. */
const canBePulled = Platform.OS !== 'web';

/** No animation in browsers, because it would force a layout of the whole list while new rows are being added. */
const LEAVE = Platform.OS === 'web' ? undefined : FadeOut;

/** Size of one page, which is more than fits on a tall phone. */
const ROWS_AT_FIRST = 20;

/**
 * Longer lists have no layout animation. They only estimate the heights of distant rows, and each correction of an
 * estimate would animate all rows.
 */
const ROWS_THAT_MOVE = 40;

/** `Easing.out(Easing.cubic)` as a Bézier curve, because browsers log a warning per row for other easing functions. */
const MOVE = LinearTransition.easing(Easing.bezier(0.215, 0.61, 0.355, 1));

// Constants, because the React Compiler skips components with JSX in their default parameters.
const INITIAL_LOAD = <InitialLoadComponent />;
const LIST_EMPTY = <ListEmptyComponent />;

/** Paginated list. Without `requests`, it only shows `list`. */
export function InfiniteList<Item extends { id: string }>({
  list,
  requests = {},
  initialLoadComponent = INITIAL_LOAD,
  listEmptyComponent = LIST_EMPTY,
  initialNumToRender = ROWS_AT_FIRST,
  ItemSeparatorComponent = ItemSeparator,
  ListFooterComponent,
  contentContainerStyle,
  disableItemLayoutAnimation = false,
  onContentSizeChange,
  onLayout,
  innerRef,
  ...props
}: InfiniteListProps<Item>) {
  const passedOn = useObjectMemo(props);
  const { initial, moreTop, moreBottom } = requests;
  const bottomPadding = useDefaultBottomPadding();
  const heights = useRef({ content: 0, view: 0 });
  const fetchFirstPage = useEffectEvent(() => {
    initial?.fetch?.();
  });
  useEffect(() => fetchFirstPage(), []);

  const fetchMore = moreBottom?.fetch;
  const fetchNextPage = () => {
    const last = list.at(-1);
    // `onEndReached` fires without any scrolling if the list fits on the screen.
    if (last && heights.current.content > heights.current.view) {
      fetchMore?.(list.length, last);
    }
  };
  const hasNextPage = Boolean(moreBottom);
  const placeholder = initial?.loading ? initialLoadComponent : listEmptyComponent;
  return (
    <NextPageLoading value={moreBottom?.loading ?? false}>
      <Animated.FlatList
        style={styles.list}
        showsVerticalScrollIndicator={false}
        {...passedOn}
        ref={innerRef}
        data={list}
        initialNumToRender={initialNumToRender}
        overScrollMode="never"
        // Pull-to-refresh only works if the list bounces.
        bounces={Boolean(moreTop)}
        refreshControl={
          moreTop && canBePulled ? (
            <RefreshControl
              refreshing={moreTop.loading}
              onRefresh={() => moreTop.fetch(list[0])}
              tintColor={Colors.MEDIUM_GREY}
              colors={[Colors.MEDIUM_GREY]}
            />
          ) : undefined
        }
        onEndReached={fetchNextPage}
        ListEmptyComponent={list.length > 0 ? undefined : <View>{placeholder}</View>}
        ListFooterComponent={ListFooterComponent ?? (hasNextPage ? <NextPageFooter /> : undefined)}
        ItemSeparatorComponent={ItemSeparatorComponent ?? undefined}
        contentContainerStyle={[COLUMN, contentContainerStyle ?? bottomPadding]}
        itemLayoutAnimation={disableItemLayoutAnimation || list.length > ROWS_THAT_MOVE ? undefined : MOVE}
        onContentSizeChange={(width: number, height: number) => {
          heights.current.content = height;
          onContentSizeChange?.(width, height);
        }}
        onLayout={(event) => {
          heights.current.view = event.nativeEvent.layout.height;
          onLayout?.(event);
        }}
      />
    </NextPageLoading>
  );
}

const NextPageLoading = createContext(false);

function NextPageFooter() {
  return <Footer loading={useContext(NextPageLoading)} />;
}

/** Has a fixed height, so that the list doesn't jump when loading starts or ends. */
function Footer({ loading = false }: { loading?: boolean }) {
  const { t } = useL10n();
  return (
    <View style={styles.footer}>
      {loading && (
        <Animated.View
          entering={FadeIn}
          exiting={LEAVE}
          accessibilityRole="progressbar"
          aria-label={t('loader-label', 'Loading')}
        >
          <BouncingDots color={Colors.MEDIUM_GREY} />
        </Animated.View>
      )}
    </View>
  );
}

function InitialLoadComponent() {
  return <Footer loading />;
}

function ListEmptyComponent() {
  const { t } = useL10n();
  return (
    <TextComponent p1 semiBold black>
      {t('list-label-empty', 'List empty')}
    </TextComponent>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  footer: { height: 40, alignItems: 'center', justifyContent: 'center' },
});
