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

/** How a list gets its items. Each entry is for another end of it, and all may be absent. */
export interface InfiniteListRequests<Item> {
  /** The first page, which the list asks for once, when it first appears. */
  initial?: { fetch?(): void; loading: boolean };
  /** What is newer than the first item. Pulling the list asks for it. */
  moreTop?: { fetch(first?: Item): void; loading: boolean };
  /** The page after the last item. The end of the list asks for it. */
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
  /** Stands in place of an empty list while the first page loads. */
  initialLoadComponent?: ReactElement | null;
  listEmptyComponent?: ReactElement | null;
  /** Null draws none. */
  ItemSeparatorComponent?: ComponentType | null;
  disableItemLayoutAnimation?: boolean;
  innerRef?: Ref<FlatList<Item>>;
}

/** A browser's lists can't, and one that stands upside down would be turned twice. */
const canBePulled = Platform.OS !== 'web';

/** A browser would have to lay out the whole list for it just when the rows come. */
const LEAVE = Platform.OS === 'web' ? undefined : FadeOut;

/** A page, which is more than a tall phone shows. */
const ROWS_AT_FIRST = 20;

/** Of a longer list only what is near is drawn, and the room for the rest is guessed. Each wrong guess would let all rows slide. */
const ROWS_THAT_MOVE = 40;

/** `Easing.out(Easing.cubic)`, written as browsers can follow it, which otherwise complain for each row. */
const MOVE = LinearTransition.easing(Easing.bezier(0.215, 0.61, 0.355, 1));

// The React compiler leaves a component alone whose parameters hold elements.
const INITIAL_LOAD = <InitialLoadComponent />;
const LIST_EMPTY = <ListEmptyComponent />;

/** A list that loads its pages by itself. Without `requests` it is a plain one. */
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
  // Where nothing but a request begins or ends, no row is drawn again.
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
    // What fits on the screen has its end in sight from the start.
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
        // A list that doesn't give way can't be pulled.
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

/** Keeps its place at the end of a list, whether or not anything loads. */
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
