import type { Action } from '../../requests/action';
import { URLS } from '../../requests/undocumentedAddresses';

export const API = {
  /** The reply must stay with whoever asked for it. */
  fetch: (cardId: string): Action => ({
    url: URLS.sensitiveCardInfo(cardId),
    options: { method: 'GET', disableCaching: true },
  }),
};
