import { type ReactNode, useState } from 'react';
import { Platform, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Position of a page, for scroll animations. */
export interface SnapPage {
  /** Current scroll offset of the list. */
  currentOffset: SharedValue<number>;
  /** Scroll offset at which the page fills the screen. */
  screenOffset: number;
  width: number;
}

interface AnimatedFlatListSnapProps<Item> {
  data: readonly Item[];
  renderItem: (item: Item, page: SnapPage) => ReactNode;
  /** Called when scrolling ends on another page. */
  onIndexChange: (index: number) => void;
  /** Index of the first visible page. Later changes of this prop have no effect. */
  initialScrollIndex?: number;
  style?: StyleProp<ViewStyle>;
}

/** Scrolling counts as ended within 1% of the page width, because the last pixels take long. */
const REST_TOLERANCE = 0.01;

/** Stops a fast swipe at the next page in browsers. On phones, `pagingEnabled` does this. */
const ONE_PAGE_A_SWIPE: object | false = Platform.OS === 'web' && {
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
};

/** Horizontal list of pages that are as wide as the screen. */
export function AnimatedFlatListSnap<Item extends { id: string }>({
  data,
  renderItem,
  onIndexChange,
  initialScrollIndex: givenIndex = 0,
  style,
}: AnimatedFlatListSnapProps<Item>) {
  // Ignores later changes, because callers pass the current index, which would re-render the list.
  const [initialScrollIndex] = useState(givenIndex);
  const { width } = useWindowDimensions();
  const currentOffset = useSharedValue(initialScrollIndex * width);
  const restingIndex = useSharedValue(initialScrollIndex);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    currentOffset.set(contentOffset.x);
  });
  useAnimatedReaction(
    () => currentOffset.get() / width,
    (place) => {
      const index = Math.round(place);
      if (Math.abs(place - index) < REST_TOLERANCE && index !== restingIndex.get()) {
        restingIndex.set(index);
        scheduleOnRN(onIndexChange, index);
      }
    },
  );
  return (
    <Animated.FlatList
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      data={data}
      keyExtractor={({ id }) => id}
      getItemLayout={(_data, index) => ({ index, length: width, offset: index * width })}
      initialScrollIndex={initialScrollIndex}
      onScroll={onScroll}
      scrollEventThrottle={1}
      renderItem={({ item, index }) => renderItem(item, { currentOffset, screenOffset: index * width, width })}
      CellRendererComponentStyle={ONE_PAGE_A_SWIPE}
      style={style}
    />
  );
}
