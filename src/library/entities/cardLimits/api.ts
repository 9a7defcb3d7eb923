/*
 * Builds the requests that read and raise the limits of a card.
 */
import type { Action } from '../../requests/action';
import type { Cents } from '../../utils/money';

/** New limits of a card. Undefined, null or 0 leaves a limit unchanged. */
export interface RaisedLimits {
  atmLimit?: Cents | null;
  posLimit?: Cents | null;
}

export const API = {
  getCardLimits: (cardId: string): Action => ({ url: `cards/${cardId}/limits/`, options: { method: 'GET' } }),
  // Falsy limits spread to nothing, so `{ atmLimit: 50000, posLimit: 0 }` sends only `atm_limit`.
  // That is how a limit stays unchanged.
  updateCardLimits: (cardId: string, { atmLimit, posLimit }: RaisedLimits): Action => ({
    url: `cards/${cardId}/limits/`,
    options: {
      method: 'POST',
      payload: { ...(atmLimit && { atm_limit: atmLimit }), ...(posLimit && { pos_limit: posLimit }) },
    },
  }),
};
