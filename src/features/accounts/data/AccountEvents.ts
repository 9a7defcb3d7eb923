/*
 * Creates the single refresh event bus that all importers of this module share.
 */
import { createPriorityRefreshEventBus } from '@/hooks/eventBuses';

export { RefreshEvents as AccountEvents } from '@/hooks/eventBuses';

const accountEventBus = createPriorityRefreshEventBus();
export default accountEventBus;
