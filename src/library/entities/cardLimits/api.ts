import type { Action } from '../../requests/action';
import type { Cents } from '../../utils/money';

/** The new limits of a card. What is missing or 0 stays as it is. */
export interface RaisedLimits {
  atmLimit?: Cents | null;
  posLimit?: Cents | null;
}

export const API = {
  getCardLimits: (cardId: string): Action => ({ url: `cards/${cardId}/limits/`, options: { method: 'GET' } }),
  updateCardLimits: (cardId: string, { atmLimit, posLimit }: RaisedLimits): Action => ({
    url: `cards/${cardId}/limits/`,
    options: {
      method: 'POST',
      payload: { ...(atmLimit && { atm_limit: atmLimit }), ...(posLimit && { pos_limit: posLimit }) },
    },
  }),
};
