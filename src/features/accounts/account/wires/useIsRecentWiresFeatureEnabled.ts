import { useFeature, useIsBusinessUser } from '@/library';

/** Businesses and other members have a switch each. */
export function useIsRecentWiresFeatureEnabled(): boolean {
  const isBusiness = useIsBusinessUser();
  return useFeature().featureEnabled(isBusiness ? 'recent_wires_business' : 'recent_wires_consumer');
}
