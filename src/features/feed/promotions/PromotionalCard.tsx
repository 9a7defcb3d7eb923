/*
 * Chooses between the two kinds of promotion card and fills the shared template from the matching
 * container. Each kind is a component of its own, so only the hooks and requests of the chosen one
 * run.
 */
import { memo } from 'react';
import { useFeature } from '@/library';
import { MarketingCardTemplate } from './MarketingCardTemplate';
import { useMarketingCardContainer } from './useMarketingCardContainer';
import { useOfferContainer } from './useOfferContainer';

/** True if the institution targets promotions at individual members. Otherwise all members get the same offers. */
export function useIsMarketingBannerEnabled(): boolean {
  return useFeature().isMobileEnabled('mobile_marketing_banners');
}

export const PromotionalCard = memo(function PromotionalCard() {
  return useIsMarketingBannerEnabled() ? <MarketingCardTargetMobile /> : <OfferCard />;
});

function MarketingCardTargetMobile() {
  // The rest holds the press handler and the accessibility props, which go to the template
  // unchanged.
  const { marketingConfig, ...card } = useMarketingCardContainer();
  if (!marketingConfig) {
    return null;
  }
  const { icon, title, body, linkText } = marketingConfig;
  return <MarketingCardTemplate {...card} icon={icon} title={title} description={body} label={linkText} />;
}

function OfferCard() {
  const { offer, ...card } = useOfferContainer();
  // There is no offer until a list has arrived that has one for this place.
  if (!offer) {
    return null;
  }
  const { icon, title, description, action_text } = offer;
  return <MarketingCardTemplate {...card} icon={icon} title={title} description={description} label={action_text} />;
}
