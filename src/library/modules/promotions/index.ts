export { useMarketingImage, useMarketingTarget } from './hooks';
export { MarketingLinkEnum } from './records';
