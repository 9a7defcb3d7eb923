import {
  BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY,
  BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY,
} from '@/constants';
import type { createPriorityRefreshEventBus } from './eventBuses';
import { useCallAndKeepUpToDate } from './useCallAndKeepUpToDate';

type Refreshers = Pick<ReturnType<typeof createPriorityRefreshEventBus>, 'refreshHighPriority' | 'refreshLowPriority'>;

/**
 * Refreshes a screen regularly while it is focused, without a loading state. The screen itself starts the first load.
 */
export function useBackgroundRefresh({ refreshHighPriority, refreshLowPriority }: Refreshers): void {
  useCallAndKeepUpToDate({
    callback: () => refreshHighPriority(true),
    config: { interval: BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY },
  });
  useCallAndKeepUpToDate({
    callback: () => refreshLowPriority(true),
    config: { interval: BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY },
  });
}
