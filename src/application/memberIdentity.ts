import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { analytics } from '@/platform/analytics';
import { crashReporting } from '@/platform/crashReporting';
import { selectBiometricsEnabled, selectUser } from '@/store/slices/session';
import { selectInteractiveProfiles } from '@/store/slices/userProfiles';

// Whom reports are about. It stays while the sign-in screen remembers a member, and goes when the device forgets them.

/** Tells crash reporting whose application it is, by nothing but an id. */
export function useCrashReportUser(): void {
  const id = useSelector(selectUser)?.id;
  useEffect(() => {
    crashReporting.setUser(id ? { id } : null);
  }, [id]);
}

/** Tells the analytics service whose application it is, by nothing but an id. */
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
