import { useBackgroundRefresh } from '@/hooks/useBackgroundRefresh';
import { useNavigationFocus } from '@/hooks/useNavigationFocus';
import accountEventBus from './AccountEvents';

/** Refreshes the account screen periodically while it is focused. */
export function BackgroundRefresh() {
  useBackgroundRefresh(accountEventBus);
  // The member may return from a transfer, which changes the balance.
  useNavigationFocus({ onFocus: accountEventBus.refreshOnArrival });
  return null;
}
