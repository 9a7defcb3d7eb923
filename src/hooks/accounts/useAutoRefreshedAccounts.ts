import { useStore } from 'react-redux';
import { BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY } from '@/constants';
import type { RootState } from '@/store/reducers';
import { useCallAndKeepUpToDate } from '../useCallAndKeepUpToDate';
import { useNavigationFocus } from '../useNavigationFocus';
import { useFetchAccountsIfMissing } from './useFetchAccountsIfMissing';

/** Whoever led here has only just asked for younger ones. */
const MIN_REFRESH_AGE_MS = BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY / 2;

/** For a list of accounts with their balances, which stay fresh while it is in front, unless it is paused. */
export function useAutoRefreshedAccounts(hasRows: boolean, isPaused = false) {
  const store = useStore<RootState>();
  const known = useFetchAccountsIfMissing(hasRows);
  const refresh = () => {
    const { lastUpdated } = store.getState().accounts;
    // The phone's clock may have been set back since.
    if (!isPaused && lastUpdated !== null && Math.abs(Date.now() - lastUpdated) > MIN_REFRESH_AGE_MS) {
      known.reload();
    }
  };
  useCallAndKeepUpToDate({
    callback: refresh,
    config: { leading: true, interval: BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY },
  });
  useNavigationFocus({ onFocus: refresh });
  return known;
}
