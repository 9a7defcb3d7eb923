import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectProfileToSwitchTo } from '@/store/slices/localSettings';
import { ackPossibleProfileSwitch, prepareProfileSwitchSideEffects } from '@/store/thunks/session';

/** Remembers whom the member switches to, so that `useProfileSwitch` can greet them. */
export function usePrepareProfileSwitch() {
  return useThunkCallback(prepareProfileSwitchSideEffects);
}

/**
 * Greets a member who has switched to another profile and signed in to it. The first screen after a sign-in calls it as
 * it appears, whoever signed in: a switch that somebody else's sign-in interrupted is forgotten.
 */
export function useProfileSwitch() {
  const store = useStore<RootState>();
  const acknowledge = useThunkCallback(ackPossibleProfileSwitch);
  const { throwToast } = useToasts();
  const { t } = useL10n();
  // An effect calls it, and again when it changes.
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
