import {
  BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY,
  BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY,
} from '@/constants';
import type { createPriorityRefreshEventBus } from './eventBuses';
import { useCallAndKeepUpToDate } from './useCallAndKeepUpToDate';

type Refreshers = Pick<ReturnType<typeof createPriorityRefreshEventBus>, 'refreshHighPriority' | 'refreshLowPriority'>;

/** Lets a screen's bus tick silently while the screen is in front. What it shows first, the screen asks for itself. */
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
