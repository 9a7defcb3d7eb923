import { createPriorityRefreshEventBus } from '@/hooks/eventBuses';

export { RefreshEvents as FeedEvents } from '@/hooks/eventBuses';

/** The event bus for refreshing the cards of the feed. During a silent refresh, the cards show no loading state. */
const feedEventBus = createPriorityRefreshEventBus();
export default feedEventBus;
