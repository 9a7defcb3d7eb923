import { useEffect } from 'react';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useCards } from '@/hooks/cardControls/cards';
import { useFeature } from '@/library';

/** Whether the institution shows its members what their cards pay again and again. */
export function useIsSubscriptionFeatureEnabled(): boolean {
  return useFeature().featureEnabled({ and: ['enable_subscription_management', 'cards'] });
}

/** Whether this member has a card for it as well, which the bank is asked for. */
export function useIsSubscriptionManagementEnabled(): boolean {
  const isOffered = useIsSubscriptionFeatureEnabled();
  const { send } = useRequestCards();
  useEffect(() => {
    if (isOffered) {
      send();
    }
  }, [isOffered, send]);
  return useCards().length > 0 && isOffered;
}
