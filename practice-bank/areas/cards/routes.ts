import { type Area, refusal } from '../../server/area.ts';
import type { Card } from './records.ts';

interface Toggle {
  Params: { id: string };
  Body: { last_four_digits: string; state: 'active' | 'inactive' };
}

const NEWER_VERSION = '0017';

const TOGGLE_SCHEMA = {
  type: 'object',
  required: ['last_four_digits', 'state'],
  additionalProperties: false,
  properties: { last_four_digits: { type: 'string' }, state: { enum: ['active', 'inactive'] } },
};

/** The older version knows a card by its last digits, and that it can be used or not. */
function describeOlder({ id, last_four_digits, state }: Card) {
  return { id, last_four_digits, state: state === 'locked' ? 'inactive' : 'active' };
}

function describe({ holder: _holder, ...card }: Card) {
  return card;
}

export const cards: Area = (api, bank) => {
  const ofMember = (memberId?: string) => bank.cards.filter(({ holder }) => holder === memberId);

  api.get('/cards/', { config: { apiVersion: ['0016', NEWER_VERSION] } }, async ({ headers, memberId }) =>
    headers['api-version'] === NEWER_VERSION
      ? { results: ofMember(memberId).map(describe) }
      : { cards: ofMember(memberId).map(describeOlder) },
  );

  api.put<Toggle>('/cards/:id', { schema: { body: TOGGLE_SCHEMA } }, async ({ params, body, memberId }, reply) => {
    const card = ofMember(memberId).find(({ id }) => id === params.id);
    if (card?.last_four_digits !== body.last_four_digits) {
      return reply.code(404).send(refusal('card_not_found', 'There is no such card.'));
    }
    card.state = body.state === 'active' ? 'normal' : 'locked';
    return { card: describeOlder(card) };
  });
};
