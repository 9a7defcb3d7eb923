import { useBackgroundRefresh } from '@/hooks/useBackgroundRefresh';
import { useNavigationFocus } from '@/hooks/useNavigationFocus';
import accountEventBus from './AccountEvents';

/** Keeps the account screen fresh while it is the one in front. */
export function BackgroundRefresh() {
  useBackgroundRefresh(accountEventBus);
  // Whoever comes back may have moved money meanwhile.
  useNavigationFocus({ onFocus: accountEventBus.refreshOnArrival });
  return null;
}
