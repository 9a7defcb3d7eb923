import { createPriorityRefreshEventBus } from '@/hooks/eventBuses';

export { RefreshEvents as AccountEvents } from '@/hooks/eventBuses';

/** Tells the parts of the account screen to ask the server again. */
const accountEventBus = createPriorityRefreshEventBus();
export default accountEventBus;
