import { memo } from 'react';
import { useAccessTokenMonitor } from '@/hooks/session/accessToken';
import { useInstitutionData } from '@/hooks/session/useInstitutionData';
import { useAnalytics, useCrashReportUser } from './memberIdentity';

/** What the application does by itself for as long as it runs. */
export const BackgroundActions = memo(function BackgroundActions() {
  useAccessTokenMonitor();
  useInstitutionData();
  useCrashReportUser();
  useAnalytics();
  return null;
});
