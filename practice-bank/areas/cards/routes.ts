import type { Area } from '../../server/area.ts';
import { refuse } from '../../server/refusals.ts';
import { BY_ID, FILLED, fields, oneOf } from '../../server/schemas.ts';
import { type Card, createCards } from './records.ts';

const NEWER_VERSION = '0017';

/** The older version knows a card by its last digits, and that it can be used or not. */
function describeOlder({ id, last_four_digits, state }: Card) {
  return { id, last_four_digits, state: state === 'locked' ? 'inactive' : 'active' };
}

export const cards: Area = (api, bank) => {
  const book = bank.records(createCards);

  api.get('/cards/', { config: { apiVersion: ['0016', NEWER_VERSION] } }, async ({ headers, memberId }) =>
    headers['api-version'] === NEWER_VERSION
      ? { results: book.list(memberId) }
      : { cards: book.list(memberId).map(describeOlder) },
  );

  const toggle = fields({ last_four_digits: FILLED, state: oneOf('active', 'inactive') });
  api.put(
    '/cards/:id',
    { config: { right: 'manage cards' }, schema: { params: BY_ID, body: toggle } },
    async ({ params, body, memberId }) => {
      const card = book.get(memberId, params.id);
      if (card.last_four_digits !== body.last_four_digits) {
        throw refuse(400, 'wrong_card', 'The last digits are those of another card.');
      }
      card.state = body.state === 'active' ? 'normal' : 'locked';
      return { card: describeOlder(card) };
    },
  );
};
