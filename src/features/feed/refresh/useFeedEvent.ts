import { useEffect } from 'react';
import { useReferenceTo } from '@/library';
import feedEventBus, { type FeedEvents } from './FeedEvents';

type FeedEvent = (typeof FeedEvents)[keyof typeof FeedEvents];

/** Calls `onRefresh` at every feed refresh of the given priority, until the component unmounts. */
export function useFeedEvent(event: FeedEvent, onRefresh: (refresh: { silent: boolean }) => void): void {
  const latest = useReferenceTo(onRefresh);
  useEffect(() => feedEventBus.subscribe(event, (refresh) => latest.current(refresh)), [event, latest]);
}
