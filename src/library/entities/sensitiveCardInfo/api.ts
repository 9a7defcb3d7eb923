import type { Action } from '../../requests/action';
import { URLS } from '../../requests/undocumentedAddresses';

export const API = {
  /** Not cached, so that only the requesting component receives the card number. */
  fetch: (cardId: string): Action => ({
    url: URLS.sensitiveCardInfo(cardId),
    options: { method: 'GET', disableCaching: true },
  }),
};
