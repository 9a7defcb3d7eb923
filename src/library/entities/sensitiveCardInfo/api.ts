import type { Action } from '../../requests/action';
import { ADDRESSES } from '../../requests/undocumentedAddresses';

export const API = {
  /** The reply must stay with whoever asked for it. */
  fetch: (cardId: string): Action => ({
    url: ADDRESSES.sensitiveCardInfo(cardId),
    options: { method: 'GET', disableCaching: true },
  }),
};
