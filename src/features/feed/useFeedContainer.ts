import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type Animated from 'react-native-reanimated';
import { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import { useIsWhole } from '@/hooks/useIsWhole';
import { whenIdle } from '@/hooks/whenIdle';
import { BLOB_EDGE } from './backdrop/blobGeometry';
import feedBus from './refresh/FeedEvents';

export function useFeedContainer() {
  const scrollViewRef = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useScrollOffset(scrollViewRef);
  const [blobExtension, setBlobExtension] = useState(0);

  const isWhole = useIsWhole();
  useEffect(() => feedBus.refreshHighPriority(), []);
  // All sections listen by now: their effects run before this one.
  useEffect(() => (isWhole ? whenIdle(feedBus.refreshLowPriority) : undefined), [isWhole]);

  return {
    scrollViewRef,
    scrollOffset,
    blobExtension,
    isWhole,
    refreshAll: feedBus.refreshAll,
    scrollToTop: () => scrollViewRef.current?.scrollTo({ y: 0, animated: true }),
    /** The greeting can be read only on the blob, which reaches down to it below a long announcement too. */
    onGreetingLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setBlobExtension(Math.max(0, Math.ceil(layout.y + layout.height - BLOB_EDGE))),
  };
}
