import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type Animated from 'react-native-reanimated';
import { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import { useIsFirstRenderDone } from '@/hooks/useIsFirstRenderDone';
import { BLOB_EDGE } from './backdrop/blobGeometry';
import feedEventBus from './refresh/FeedEvents';

export function useFeedContainer() {
  const scrollViewRef = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useScrollOffset(scrollViewRef);
  const [blobExtension, setBlobExtension] = useState(0);

  const isWhole = useIsFirstRenderDone();
  useEffect(() => feedEventBus.refreshHighPriority(), []);
  // Effects of children run first, so all sections have subscribed to the feed's events by now.
  useEffect(() => (isWhole ? runWhenIdle(feedEventBus.refreshLowPriority) : undefined), [isWhole]);

  return {
    scrollViewRef,
    scrollOffset,
    blobExtension,
    isWhole,
    refreshAll: feedEventBus.refreshAll,
    scrollToTop: () => scrollViewRef.current?.scrollTo({ y: 0, animated: true }),
    /** Extends the coloured blob down to the greeting, whose text is unreadable on the light background. */
    onGreetingLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setBlobExtension(Math.max(0, Math.ceil(layout.y + layout.height - BLOB_EDGE))),
  };
}
