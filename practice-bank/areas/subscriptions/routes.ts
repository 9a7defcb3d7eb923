/*
 * Lists the recurring payments of one card, by the bank's clock.
 */
import type { Area } from '../../server/area.ts';
import { BY_ID } from '../../server/schemas.ts';
import { createCards } from '../cards/records.ts';
import { describeSubscriptions } from './records.ts';

export const subscriptions: Area = (api, bank) => {
  const cards = bank.records(createCards);

  api.get('/cards/:id/subscriptions/', { schema: { params: BY_ID } }, async ({ params, memberId }) => {
    // The card is looked up for this member first, and its stored id then selects the payments.
    const { id } = cards.get(memberId, params.id);
    return { card_id: id, data: describeSubscriptions(id, bank.clock) };
  });
};
