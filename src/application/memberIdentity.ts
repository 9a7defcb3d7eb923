import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { analytics } from '@/platform/analytics';
import { crashReporting } from '@/platform/crashReporting';
import { selectBiometricsEnabled, selectUser } from '@/store/slices/session';
import { selectInteractiveProfiles } from '@/store/slices/userProfiles';

// Both hooks below keep the id after a sign-out, until the member is removed from the device.

/** Identifies the user in crash reports, only by id. */
export function useCrashReportUser(): void {
  const id = useSelector(selectUser)?.id;
  useEffect(() => {
    crashReporting.setUser(id ? { id } : null);
  }, [id]);
}

/** Identifies the user to the analytics service, only by id. */
export function useAnalytics(): void {
  const userId = useSelector(selectUser)?.id || null;
  const hasBiometrics = useSelector(selectBiometricsEnabled);
  const profileCount = useSelector(selectInteractiveProfiles).length;
  useEffect(() => {
    analytics.setUserId(userId);
    analytics.setUserProperties({
      biometrics_enabled: userId && String(hasBiometrics),
      user_profile_count: userId && String(profileCount),
    });
  }, [userId, hasBiometrics, profileCount]);
}
