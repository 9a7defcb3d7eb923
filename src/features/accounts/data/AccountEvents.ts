import { createPriorityRefreshEventBus } from '@/hooks/eventBuses';

export { RefreshEvents as AccountEvents } from '@/hooks/eventBuses';

/** Event bus that triggers refreshes of the account screen. */
const accountEventBus = createPriorityRefreshEventBus();
export default accountEventBus;
