import { memo } from 'react';
import { useBackgroundRefresh } from '@/hooks/useBackgroundRefresh';
import feedEventBus from './FeedEvents';

/** Refreshes the feed periodically while it is focused. */
export const BackgroundRefresh = memo(function BackgroundRefresh() {
  useBackgroundRefresh(feedEventBus);
  return null;
});
