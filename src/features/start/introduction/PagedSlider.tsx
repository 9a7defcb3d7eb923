/*
 * Shows items as pages that are swiped sideways, with a dot for each item and controls to skip, go
 * on or finish. The layout of the scroll view gives the page size, which is passed to renderItem
 * and used to convert between index and offset. Dots and the Next control only scroll; the scroll
 * events then update the shown index, which selects the dot and the visible controls.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { Colors } from '@/ui/theme/Colors';
import { DoneButtonComponent, NextButtonComponent, SkipButtonComponent } from './sliderControls';

export interface PageSize {
  width: number;
  height: number;
}

interface PagedSliderProps<Item> {
  items: readonly Item[];
  /**
   * Must return a page exactly as wide as the given size, because offsets are computed as index
   * times width.
   */
  renderItem: (item: Item, size: PageSize) => ReactNode;
  onSkip: () => void;
  onDone: () => void;
}

export function PagedSlider<Item extends { key: string; title: string }>({
  items,
  renderItem,
  onSkip,
  onDone,
}: PagedSliderProps<Item>) {
  const bottomPadding = useDefaultBottomPadding();
  const pages = useRef<ScrollViewInstance>(null);
  // Zero until the first layout. No page is rendered before that, so renderItem never gets a width
  // of zero.
  const [size, setSize] = useState<PageSize>({ width: 0, height: 0 });
  const [shownIndex, setShownIndex] = useState(0);
  // With three items, Skip and Next show at index 0 and 1, and Done at index 2.
  const isLast = shownIndex === items.length - 1;

  // With a width of 390, index 2 scrolls to 780. The shown index is not set here but follows from
  // onScroll.
  const scrollTo = (index: number, animated = true) => {
    pages.current?.scrollTo({ x: index * size.width, animated });
  };

  // The index changes halfway between two pages: with a width of 390, an offset of 190 rounds to 0
  // and one of 200 to 1.
  return (
    <View style={styles.slider}>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setSize({ width: nativeEvent.layout.width, height: nativeEvent.layout.height })}
        // After the window of a tablet has been resized, the slider would stop between two pages.
        onContentSizeChange={() => scrollTo(shownIndex, false)}
        onScroll={({ nativeEvent }) => setShownIndex(Math.round(nativeEvent.contentOffset.x / size.width))}
        style={styles.pages}
      >
        {size.width > 0 && items.map((item) => <View key={item.key}>{renderItem(item, size)}</View>)}
      </ScrollView>
      <View style={styles.dots}>
        {items.map(({ key, title }, index) => (
          <TouchableOpacity
            key={key}
            accessibilityRole="button"
            accessibilityLabel={title}
            accessibilityState={{ selected: index === shownIndex }}
            onPress={() => scrollTo(index)}
            style={styles.dotArea}
          >
            <View style={[styles.dot, index === shownIndex && styles.shownDot]} />
          </TouchableOpacity>
        ))}
      </View>
      <View style={[styles.controls, bottomPadding]}>
        <View style={styles.side}>
          <SkipButtonComponent visible={!isLast} onPress={onSkip} />
        </View>
        <View style={[styles.side, styles.right]}>
          <NextButtonComponent visible={!isLast} onPress={() => scrollTo(shownIndex + 1)} />
          <DoneButtonComponent visible={isLast} onPress={onDone} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { flex: 1 },
  pages: { flex: 1 },
  controls: { flexDirection: 'row', alignItems: 'center', paddingTop: 12, paddingHorizontal: 24 },
  side: { flex: 1, minHeight: 44, justifyContent: 'center', alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  // Minimum size of a touch target.
  dotArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: `${Colors.PRIMARY}55` },
  shownDot: { backgroundColor: Colors.PRIMARY },
});
