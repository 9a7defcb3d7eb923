/*
 * Lists a member's cards in two API formats, locks and unlocks them, orders replacements, and
 * returns card details and data for provisioning on phones. Handlers change the card they have
 * looked up in place. Locking overwrites a card's state, so a separate set remembers which cards
 * are damaged, and both the older toggle and the newer lock routes use it to restore the right
 * state.
 */
import type { FastifyRequest } from 'fastify';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, FILLED, fields, oneOf } from '../../server/schemas.ts';
import { requireSudo } from '../sudo/routes.ts';
import { type Card, createCards, findShippingAddress, getSensitiveInfo } from './records.ts';

const NEWER_VERSION = '0017';

/** Converts a card to the format of API version 0016, in which a card is only active or inactive. */
function toLegacyCard(card: Card) {
  const { id, last_four_digits, state, image } = card;
  // Only a locked card is inactive here, so shipped and damaged cards count as active. The bin is
  // the start of the full number, such as 400012 for a Visa card.
  return {
    id,
    last_four_digits,
    state: state === 'locked' ? 'inactive' : 'active',
    bin: getSensitiveInfo(card).pan.slice(0, 6),
    svg: image,
    card_text_color: '#ffffff',
  };
}

export const cards: Area = (api, bank) => {
  const book = bank.records(createCards);
  const describe = (card: Card, memberId: string) => ({ ...card, shipping: findShippingAddress(bank, memberId) });

  // Both versions share this route. The header selects the format of the cards and also the
  // property that contains them, results or cards.
  api.get('/cards/', { config: { apiVersion: ['0016', NEWER_VERSION] } }, async ({ headers, memberId }) =>
    headers['api-version'] === NEWER_VERSION
      ? { results: book.list(memberId).map((card) => describe(card, memberId)) }
      : { cards: book.list(memberId).map(toLegacyCard) },
  );

  /** Ids of damaged cards. They can be used until the replacement arrives. */
  const damaged = new Set<string>();
  // Returns the state that a card has when it isn't locked.
  const getUsable = ({ id }: Card) => (damaged.has(id) ? 'damaged' : 'normal');

  const toggle = fields({ last_four_digits: FILLED, state: oneOf('active', 'inactive') });
  api.put(
    '/cards/:id',
    { config: { right: 'manage cards' }, schema: { params: BY_ID, body: toggle } },
    async ({ params, body, memberId }) => {
      const card = book.get(memberId, params.id);
      // After a replacement for a lost or stolen card, the old digits no longer match, so a
      // request that still sends them is refused.
      if (card.last_four_digits !== body.last_four_digits) {
        throw createHttpError(400, 'wrong_card', 'The last digits are those of another card.');
      }
      card.state = body.state === 'active' ? getUsable(card) : 'locked';
      return { card: toLegacyCard(card) };
    },
  );

  const change = { right: 'manage cards', apiVersion: NEWER_VERSION } as const;

  for (const verb of ['lock', 'unlock'] as const) {
    api.post(
      `/cards/:id/${verb}/`,
      { config: change, schema: { params: BY_ID, body: fields({}) } },
      async ({ params, memberId }) => {
        const card = book.get(memberId, params.id);
        const usable = getUsable(card);
        // Locking requires the usable state and unlocking requires the locked one, so repeating
        // either request gives a 409. A shipped card is in neither state, so both are refused.
        if (card.state !== (verb === 'lock' ? usable : 'locked')) {
          throw createHttpError(409, 'wrong_state', `This card is ${card.state}.`);
        }
        card.state = verb === 'lock' ? 'locked' : usable;
        return describe(card, memberId);
      },
    );
  }

  const order = fields({ reason: oneOf('lost', 'stolen', 'damaged') });
  api.post(
    '/cards/:id/replace_card/',
    { config: change, schema: { params: BY_ID, body: order }, preHandler: requireSudo(bank) },
    async ({ params, body, memberId }) => {
      const card = book.get(memberId, params.id);
      if (damaged.has(card.id)) {
        throw createHttpError(409, 'already_ordered', 'Your new card is on its way.');
      }
      // A damaged card keeps its number, while a lost or stolen one gets new digits. Only damaged
      // cards enter the set, which is what makes a second order fail above.
      if (body.reason === 'damaged') {
        damaged.add(card.id);
        card.state = 'damaged';
      } else {
        card.state = 'shipped';
        // Wraps at 10000 and pads to four digits, so the result always has the length of the old
        // ending: 4417 becomes 5534, and 9031 becomes 0148.
        card.last_four_digits = String((Number(card.last_four_digits) + 1117) % 10_000).padStart(4, '0');
      }
      return {};
    },
  );

  const checkSudo = requireSudo(bank);
  // The setting of the institution is read on each request, not once when the route is registered.
  // If it is off, the handler runs without the sudo check.
  const checkSudoToReveal = async (request: FastifyRequest) =>
    bank.institution.privateRecord.sudo_mode_required_for_sensitive_card_info ? checkSudo(request) : undefined;
  api.get(
    '/cards/:id/sensitive_info/',
    { schema: { params: BY_ID }, preHandler: checkSudoToReveal },
    async ({ params, memberId }) => getSensitiveInfo(book.get(memberId, params.id)),
  );

  const question = fields({ nonce: FILLED, device_cert: FILLED, nonce_signature: FILLED });
  api.post(
    '/cards/:id/ios_provisioning/',
    { config: { right: 'manage cards' }, schema: { params: BY_ID, body: question } },
    async ({ params, body, memberId }) => {
      const { id } = book.get(memberId, params.id);
      return { activationData: `${id}/${body.nonce}`, encryptedPassData: 'pass', ephemeralPublicKey: 'key' };
    },
  );

  const device = fields({ client_customer_id: FILLED, device_id: FILLED });
  api.post(
    '/cards/:id/android_provisioning/',
    { config: { right: 'manage cards' }, schema: { params: BY_ID, body: device } },
    async ({ params, body, memberId }) => {
      const { id, last_four_digits } = book.get(memberId, params.id);
      // Joins the card and the device in one text: card-ada-debit and the device d1 give
      // card-ada-debit/d1.
      return { opaquePaymentCard: `${id}/${body.device_id}`, last4: last_four_digits };
    },
  );
};
