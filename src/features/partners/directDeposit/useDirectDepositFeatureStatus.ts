import { useFeature, useInstitution } from '@/library';

export function useDirectDepositFeatureStatus() {
  return {
    enabled: useFeature().isMobileEnabled('direct_deposit'),
    /** "none" where nobody switches a member's deposits for them. */
    ssoProvider: useInstitution()?.direct_deposit_provider,
  };
}
