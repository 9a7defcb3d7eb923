import { useFeature, useInstitution } from '@/library';

export function useDirectDepositFeatureStatus() {
  return {
    enabled: useFeature().isMobileEnabled('direct_deposit'),
    /** "none" if the institution has no partner that sets up direct deposit. */
    ssoProvider: useInstitution()?.direct_deposit_provider,
  };
}
