import { useEffect } from 'react';
import { useReferenceTo } from '@/library';
import feedEventBus, { type FeedEvents } from './FeedEvents';

type FeedEvent = (typeof FeedEvents)[keyof typeof FeedEvents];

/** Calls the latest function at every refresh of that priority, for as long as the component lives. */
export function useFeedEvent(event: FeedEvent, onRefresh: (refresh: { silent: boolean }) => void): void {
  const latest = useReferenceTo(onRefresh);
  useEffect(() => feedEventBus.subscribe(event, (refresh) => latest.current(refresh)), [event, latest]);
}
