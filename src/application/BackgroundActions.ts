import { memo, useEffect } from 'react';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { useAccessTokenMonitor } from '@/hooks/session/accessToken';
import { useInstitutionData } from '@/hooks/session/useInstitutionData';
import { usePrefetchFeed } from '@/hooks/session/usePrefetchFeed';
import { useSessionCheck } from '@/hooks/session/useSessionCheck';
import { modules } from '@/library';
import { clearSensitiveText } from '@/platform/clipboard';
import { deleteCachedFiles } from '@/platform/documentCopies';
import { useAnalytics, useCrashReportUser } from './memberIdentity';

export const BackgroundActions = memo(function BackgroundActions() {
  const isSignedIn = useIsSignedIn();
  useAccessTokenMonitor();
  useSessionCheck();
  useInstitutionData();
  usePrefetchFeed();
  useCrashReportUser();
  useAnalytics();
  modules.transfers.useNotifyOfPaymentOutcomes(isSignedIn);
  // Deletes data of the previous member after a sign-out, and on start if the application was closed before the
  // sign-out.
  useEffect(() => {
    if (!isSignedIn) {
      deleteCachedFiles();
      clearSensitiveText();
    }
  }, [isSignedIn]);
  return null;
});
