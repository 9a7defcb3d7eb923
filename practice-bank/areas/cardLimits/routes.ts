/*
 * Shows today's limits of a card and lets a member raise them. Both routes look the card up with
 * the member's id before they ask for its limits. A raise also passes the sudo check, needs a card
 * in the normal state, and is written into the object that later requests of the same day read.
 */
import type { Cents } from '@/library';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, CENTS, changes } from '../../server/schemas.ts';
import { createCards } from '../cards/records.ts';
import { requireSudo } from '../sudo/routes.ts';
import { createCardLimits } from './records.ts';

export const cardLimits: Area = (api, bank) => {
  const cards = bank.records(createCards);
  const limitsOf = bank.records(createCardLimits);

  api.get('/cards/:id/limits/', { schema: { params: BY_ID } }, async ({ params, memberId }) =>
    limitsOf(cards.get(memberId, params.id).id),
  );

  // The limits are in cents, but the maximum is in dollars. With a current limit of 50000 and a
  // maximum of 1000, the amounts from 50001 to 100000 pass, while 50000 itself is refused.
  const checkRaise = (current: Cents, raised: Cents, maximumDollars: number) => {
    if (raised <= current || raised > maximumDollars * 100) {
      throw createHttpError(
        400,
        'invalid_limit',
        `A limit must be above ${current} and at most ${maximumDollars * 100} cents.`,
      );
    }
  };

  const raise = changes({ atm_limit: CENTS, pos_limit: CENTS });
  api.post(
    '/cards/:id/limits/',
    { config: { right: 'manage cards' }, schema: { params: BY_ID, body: raise }, preHandler: requireSudo(bank) },
    async ({ params, body, memberId }) => {
      const card = cards.get(memberId, params.id);
      const limits = limitsOf(card.id);
      if (card.state !== 'normal' || !limits.can_user_request_limit_increase) {
        throw createHttpError(409, 'limit_increase_refused', 'The limits of this card stay as they are.');
      }
      // A limit that the body omits falls back to its current value, so the final assignment
      // leaves it unchanged.
      const { atm_limit = limits.atm_limit, pos_limit = limits.pos_limit } = body;
      const maximums = bank.institution.privateRecord.features?.card_max_request_limits as { atm: number; pos: number };
      if (body.atm_limit !== undefined) {
        checkRaise(limits.atm_limit, atm_limit, maximums.atm);
        limits.has_atm_limit_increased_today = true;
      }
      if (body.pos_limit !== undefined) {
        checkRaise(limits.pos_limit, pos_limit, maximums.pos);
        limits.has_pos_limit_increased_today = true;
      }
      return Object.assign(limits, { atm_limit, pos_limit });
    },
  );
};
