/*
 * Lets a member read, add and delete the travel notice of a card, with at most one for each card.
 * The notices sit in a map by card id, and each route first looks the card up with the member's
 * id. A notice that has ended stays in the map; find merely stops returning it.
 */
import type { Area } from '../../server/area.ts';
import { formatDay } from '../../server/clock.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, DAY, fields, type Schema } from '../../server/schemas.ts';
import { createCards } from '../cards/records.ts';
import { createTravelNotes } from './records.ts';

const COUNTRIES: Schema<string[]> = {
  type: 'array',
  minItems: 1,
  maxItems: 19,
  uniqueItems: true,
  items: { type: 'string', pattern: '^[A-Z]{2}$' },
};

export const travelNotes: Area = (api, bank) => {
  const cards = bank.records(createCards);
  const notes = bank.records(createTravelNotes);
  // Days are compared as text, which works with the year first: a notice ending 2024-03-05 is
  // found through that day and no longer on 2024-03-06.
  const find = (cardId: string) => {
    const note = notes.get(cardId);
    return note && note.end_date >= formatDay(bank.clock.now()) ? note : undefined;
  };
  const config = { right: 'manage cards' } as const;

  api.get('/cards/:id/travel_note/', { schema: { params: BY_ID } }, async ({ params, memberId }) => {
    const note = find(cards.get(memberId, params.id).id);
    const results = note ? [note] : [];
    return { results, count: results.length };
  });

  const trip = fields({ start_date: DAY, end_date: DAY, travel_destination_codes: COUNTRIES });
  api.post(
    '/cards/:id/travel_note/',
    { config, schema: { params: BY_ID, body: trip } },
    async ({ params, body, memberId }) => {
      const { id } = cards.get(memberId, params.id);
      // A trip of a single day passes, and so does one that ends today.
      if (body.start_date > body.end_date || body.end_date < formatDay(bank.clock.now())) {
        throw createHttpError(400, 'invalid_dates', 'A trip ends after it has begun, and not in the past.');
      }
      if (find(id)) {
        throw createHttpError(409, 'travel_note_exists', 'This card has a travel notice already.');
      }
      // An ended notice does not count as existing above, so this may replace one.
      notes.set(id, body);
      return body;
    },
  );

  api.delete(
    '/cards/:id/travel_note/',
    { config, schema: { params: BY_ID, body: fields({}) } },
    async ({ params, memberId }, reply) => {
      // Asks the map and not find, so an ended notice that is still stored can be deleted too.
      if (!notes.delete(cards.get(memberId, params.id).id)) {
        throw createHttpError(404, 'travel_note_not_found', 'This card has no travel notice.');
      }
      return reply.code(204).send();
    },
  );
};
