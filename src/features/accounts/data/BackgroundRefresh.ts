import { useBackgroundRefresh } from '@/hooks/useBackgroundRefresh';
import accountBus from './AccountEvents';

/** Keeps the account screen fresh while it is the one in front. */
export function BackgroundRefresh() {
  useBackgroundRefresh(accountBus);
  return null;
}
