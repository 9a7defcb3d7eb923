/*
 * Turns the version state in the store into two results: a deprecated version shows an info toast,
 * and an expired one makes the hook return true, so the caller decides what to display. The thunk
 * that updates this state is dispatched by one handler, used for both foregrounding and
 * reconnecting. The selectors then rerender the hook with the new state.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { appStore } from '@/platform/device';
import { isAppVersionDeprecated, isAppVersionExpired } from '@/store/older/appVersion';
import { selectIsAppReady } from '@/store/slices/appLoading';
import { fetchOrRefreshAppVersionIfNeeded } from '@/store/thunks/fetchOrRefreshAppVersionIfNeeded';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** True if the server no longer supports this build. Checked again when the application returns to the foreground. */
export function useAppVersion(): boolean {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const isReady = useSelector(selectIsAppReady);
  const isDeprecated = useSelector(isAppVersionDeprecated);

  // Both flags are dependencies, so a deprecation that is known before the app is ready shows its
  // toast once isReady turns true.
  useEffect(() => {
    if (isDeprecated && isReady) {
      throwToast({
        kind: 'info',
        uniqueId: 'deprecated-app-version',
        message: t(
          'app-version-toast-deprecated',
          `This version of the app is going to be retired soon. Please update your app through the ${appStore.name}.`,
          { store: appStore.name },
        ),
      });
    }
  }, [isDeprecated, isReady, throwToast, t]);

  const checkVersion = () => {
    dispatch(fetchOrRefreshAppVersionIfNeeded());
  };
  useResumeHandler({ didForeground: checkVersion, didReconnect: checkVersion });

  return useSelector(isAppVersionExpired);
}
