import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectProfileToSwitchTo } from '@/store/slices/localSettings';
import { ackPossibleProfileSwitch, prepareProfileSwitchSideEffects } from '@/store/thunks/session';

/** Returns a function that stores the selected profile until `useProfileSwitch` shows a toast for it. */
export function usePrepareProfileSwitch() {
  return useThunkCallback(prepareProfileSwitchSideEffects);
}

/**
 * Returns a function that shows a toast after a switch to another profile. The first screen after every sign-in calls
 * it on mount. If a different member has signed in, it only clears the stored profile.
 */
export function useProfileSwitch() {
  const store = useStore<RootState>();
  const acknowledge = useThunkCallback(ackPossibleProfileSwitch);
  const { throwToast } = useToasts();
  const { t } = useL10n();
  return useCallback(() => {
    const profile = selectProfileToSwitchTo(store.getState());
    acknowledge();
    if (profile) {
      const displayName = profile.name || profile.username;
      const fallback = `You've been logged into your ${displayName} profile`;
      const message = t('login-toast-success-switch-profile', fallback, { displayName });
      throwToast({ kind: 'success', message });
    }
  }, [store, acknowledge, throwToast, t]);
}
