import { useEffect, useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { refreshResources, useL10n } from '@/l10n';
import { useFetchInstitution } from '@/library';
import { actions, ERROR_TOAST_ID } from '@/store/slices/appLoading';
import { fetchOrRefreshAppVersionIfNeeded } from '@/store/thunks/fetchOrRefreshAppVersionIfNeeded';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useShowLogoUntilUnmount } from './LogoOverlay';

/**
 * Fetches what the first screen needs, and marks the application ready when that has ended and the logo has been seen.
 * The steps report their own failures, so only an unexpected one counts as a failed start.
 */
export function useAppLoading(): void {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const { send: fetchInstitution } = useFetchInstitution();
  const hasSeenLogo = useShowLogoUntilUnmount();
  const [outcome, setOutcome] = useState<'finished' | 'failed'>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the sequence runs once each time the screen is shown
  useEffect(() => {
    const runSteps = async () => {
      const steps = [
        fetchInstitution('public'),
        dispatch(fetchOrRefreshAppVersionIfNeeded()),
        dispatch(refreshResources()),
      ];
      await Promise.all(steps);
    };
    runSteps().then(
      () => setOutcome('finished'),
      () => setOutcome('failed'),
    );
  }, []);

  useEffect(() => {
    if (!hasSeenLogo || !outcome) {
      return;
    }
    dispatch(actions.appIsReady());
    if (outcome === 'failed') {
      throwToast({
        kind: 'error',
        uniqueId: ERROR_TOAST_ID,
        message: t(
          'app-loading-toast-error',
          "It looks like you're offline. Please check your internet connection and try again.",
        ),
      });
    }
  }, [hasSeenLogo, outcome, dispatch, throwToast, t]);
}
