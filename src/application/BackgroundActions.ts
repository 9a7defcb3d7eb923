import { memo, useEffect } from 'react';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { useAccessTokenMonitor } from '@/hooks/session/accessToken';
import { useEarlyAccounts } from '@/hooks/session/useEarlyAccounts';
import { useInstitutionData } from '@/hooks/session/useInstitutionData';
import { modules } from '@/library';
import { deleteLeftFiles } from '@/platform/documentCopies';
import { useAnalytics, useCrashReportUser } from './memberIdentity';

/** What the application does by itself for as long as it runs. */
export const BackgroundActions = memo(function BackgroundActions() {
  useAccessTokenMonitor();
  useInstitutionData();
  useEarlyAccounts();
  useCrashReportUser();
  useAnalytics();
  modules.transfers.useTellUntoldPayments(useIsSignedIn());
  useEffect(() => deleteLeftFiles(), []);
  return null;
});
