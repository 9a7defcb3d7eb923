/** URLs that the institution's API documentation doesn't specify. Servers may use others. */
export const URLS = {
  accountOpening: 'signed_urls/account_opening/',
  directDepositDocument: 'direct_deposit/enrollment_document/',
  directDepositToken: 'direct_deposit/pinwheel_token/',
  cardSubscriptions: (cardId: string) => `cards/${encodeURIComponent(cardId)}/subscriptions/`,
  sensitiveCardInfo: (cardId: string) => `cards/${encodeURIComponent(cardId)}/sensitive_info/`,
};
