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

/** What the application does by itself for as long as it runs. */
export const BackgroundActions = memo(function BackgroundActions() {
  const isSignedIn = useIsSignedIn();
  useAccessTokenMonitor();
  useSessionCheck();
  useInstitutionData();
  usePrefetchFeed();
  useCrashReportUser();
  useAnalytics();
  modules.transfers.useNotifyOfPaymentOutcomes(isSignedIn);
  // Whoever holds the phone next finds nothing of the last member, nor of a run that ended while they were signed in.
  useEffect(() => {
    if (!isSignedIn) {
      deleteCachedFiles();
      clearSensitiveText();
    }
  }, [isSignedIn]);
  return null;
});
