import { createPriorityRefreshEventBus } from '@/hooks/eventBuses';

export { RefreshEvents as FeedEvents } from '@/hooks/eventBuses';

/**
 * Tells the cards of the feed to ask the server again. Whoever shows loading rows hides them while the last refresh was
 * a silent one.
 */
const feedEventBus = createPriorityRefreshEventBus();
export default feedEventBus;
