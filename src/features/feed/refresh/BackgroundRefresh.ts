import { memo } from 'react';
import { useBackgroundRefresh } from '@/hooks/useBackgroundRefresh';
import feedBus from './FeedEvents';

/** Keeps the feed fresh while it is the screen in front. */
export const BackgroundRefresh = memo(function BackgroundRefresh() {
  useBackgroundRefresh(feedBus);
  return null;
});
