import { type ReactNode, useState } from 'react';
import { Platform, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Where a page is, for those that move with the finger. */
export interface SnapPage {
  /** How far the list is scrolled. */
  currentOffset: SharedValue<number>;
  /** How far it is scrolled when the page is in the middle. */
  screenOffset: number;
  width: number;
}

interface AnimatedFlatListSnapProps<Item> {
  data: readonly Item[];
  renderItem: (item: Item, page: SnapPage) => ReactNode;
  /** A swipe has come to rest on another page. */
  onIndexChange: (index: number) => void;
  /** What the list opens with. Later only the member turns the pages. */
  initialScrollIndex?: number;
  style?: StyleProp<ViewStyle>;
}

/** As a share of a page. The eye takes it for rest, and what belongs to the new page needn't wait for the last pixels. */
const RESTING_POSITION = 0.01;

/** Phones do so by themselves. In a browser a hard swipe would fly past several pages. */
const ONE_PAGE_A_SWIPE: object | false = Platform.OS === 'web' && {
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
};

/** Pages as wide as the screen, of which every swipe turns one. */
export function AnimatedFlatListSnap<Item extends { id: string }>({
  data,
  renderItem,
  onIndexChange,
  initialScrollIndex: givenIndex = 0,
  style,
}: AnimatedFlatListSnapProps<Item>) {
  // The caller's follows the pages, and must not draw the list again.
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
      if (Math.abs(place - index) < RESTING_POSITION && index !== restingIndex.get()) {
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
