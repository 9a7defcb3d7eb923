import { useStore } from 'react-redux';
import { BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY } from '@/constants';
import type { RootState } from '@/store/reducers';
import { useCallAndKeepUpToDate } from '../useCallAndKeepUpToDate';
import { useNavigationFocus } from '../useNavigationFocus';
import { useFetchAccountsIfMissing } from './useFetchAccountsIfMissing';

/** Accounts that were loaded within this time, usually by the previous screen, aren't refreshed. */
const MIN_REFRESH_AGE_MS = BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY / 2;

/** Fetches the accounts if they are missing, and refreshes them regularly while the screen is focused. */
export function useAutoRefreshAccounts(hasRows: boolean, isPaused = false) {
  const store = useStore<RootState>();
  const known = useFetchAccountsIfMissing(hasRows);
  const refresh = () => {
    const { lastUpdated } = store.getState().accounts;
    // The difference is negative if the phone's clock has been set back since the last update.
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
