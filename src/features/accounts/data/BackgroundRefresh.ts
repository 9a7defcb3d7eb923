import { useBackgroundRefresh } from '@/hooks/useBackgroundRefresh';
import { useNavigationFocus } from '@/hooks/useNavigationFocus';
import accountBus from './AccountEvents';

/** Keeps the account screen fresh while it is the one in front. */
export function BackgroundRefresh() {
  useBackgroundRefresh(accountBus);
  // Whoever comes back may have moved money meanwhile.
  useNavigationFocus({ onFocus: accountBus.refreshOnArrival });
  return null;
}
