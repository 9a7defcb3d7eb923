import { useFeature, useIsBusinessUser } from '@/library';

/** Businesses and consumers have separate feature flags. */
export function useIsRecentWiresFeatureEnabled(): boolean {
  const isBusiness = useIsBusinessUser();
  return useFeature().featureEnabled(isBusiness ? 'recent_wires_business' : 'recent_wires_consumer');
}
