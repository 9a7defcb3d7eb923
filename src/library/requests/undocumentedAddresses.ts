/**
 * Addresses that the institution's description of its server leaves open. A server that has them elsewhere is met by a
 * change here alone.
 */
export const URLS = {
  accountOpening: 'signed_urls/account_opening/',
  directDepositDocument: 'direct_deposit/enrollment_document/',
  directDepositToken: 'direct_deposit/pinwheel_token/',
  cardSubscriptions: (cardId: string) => `cards/${encodeURIComponent(cardId)}/subscriptions/`,
  sensitiveCardInfo: (cardId: string) => `cards/${encodeURIComponent(cardId)}/sensitive_info/`,
};
