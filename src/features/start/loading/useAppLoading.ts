import { useEffect, useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { refreshResources, useL10n } from '@/l10n';
import { useFetchInstitution } from '@/library';
import { actions, ERROR_TOAST_ID } from '@/store/slices/appLoading';
import { fetchOrRefreshAppVersionIfNeeded } from '@/store/thunks/fetchOrRefreshAppVersionIfNeeded';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useShowLogoUntilUnmount } from './LogoOverlay';

/**
 * Fetches the data for the first screen, and marks the application as ready once the logo was visible long enough. Each
 * request handles its own errors, so only an unexpected error counts as a failed start.
 */
export function useAppLoading(): void {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const { send: fetchInstitution } = useFetchInstitution();
  const hasSeenLogo = useShowLogoUntilUnmount();
  const [outcome, setOutcome] = useState<'finished' | 'failed'>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the requests are sent once per mount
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
