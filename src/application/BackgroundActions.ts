import { memo, useEffect } from 'react';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { useAccessTokenMonitor } from '@/hooks/session/accessToken';
import { useEarlyRequests } from '@/hooks/session/useEarlyRequests';
import { useInstitutionData } from '@/hooks/session/useInstitutionData';
import { useSessionCheck } from '@/hooks/session/useSessionCheck';
import { modules } from '@/library';
import { takeBackSensitiveText } from '@/platform/clipboard';
import { deleteLeftFiles } from '@/platform/documentCopies';
import { useAnalytics, useCrashReportUser } from './memberIdentity';

/** What the application does by itself for as long as it runs. */
export const BackgroundActions = memo(function BackgroundActions() {
  const isSignedIn = useIsSignedIn();
  useAccessTokenMonitor();
  useSessionCheck();
  useInstitutionData();
  useEarlyRequests();
  useCrashReportUser();
  useAnalytics();
  modules.transfers.useTellUntoldPayments(isSignedIn);
  // Whoever holds the phone next finds nothing of the last member, nor of a run that ended while they were signed in.
  useEffect(() => {
    if (!isSignedIn) {
      deleteLeftFiles();
      takeBackSensitiveText();
    }
  }, [isSignedIn]);
  return null;
});
