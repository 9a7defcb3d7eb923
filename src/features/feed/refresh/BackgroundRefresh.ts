import { memo } from 'react';
import { useBackgroundRefresh } from '@/hooks/useBackgroundRefresh';
import feedEventBus from './FeedEvents';

/** Keeps the feed fresh while it is the screen in front. */
export const BackgroundRefresh = memo(function BackgroundRefresh() {
  useBackgroundRefresh(feedEventBus);
  return null;
});
