import { useEffect } from 'react';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useCards } from '@/hooks/cardControls/cards';
import { useFeature } from '@/library';

/** True if the institution offers the overview of recurring card payments. */
export function useIsSubscriptionFeatureEnabled(): boolean {
  return useFeature().featureEnabled({ and: ['enable_subscription_management', 'cards'] });
}

/** Fetches the cards. True if the member has a card, and the institution offers the overview of recurring payments. */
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
