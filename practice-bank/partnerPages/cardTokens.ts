import { randomUUID } from 'node:crypto';
import { createHttpError } from '../server/refusals.ts';

/** Any other number that could be a card's is good. */
const DECLINED_NUMBER = '4000000000000002';

const FIELDS = ['card[number]', 'card[exp_month]', 'card[exp_year]', 'card[cvc]'];

/** For tests that have no card. */
export const PRACTICE_TOKEN = 'tok_practice';

/** What Stripe gives for cards, and what partners may charge once. */
export function createCardTokens() {
  const unspent = new Set([PRACTICE_TOKEN]);
  return {
    /** Answers a form with a token or an `error`, as Stripe does. */
    create(form: Record<string, string | undefined>, authorization = '') {
      const [number = '', month = '', year = '', cvc = ''] = FIELDS.map((field) => form[field]);
      const isComplete = /^\d{2} 20\d{2} \d{3,4}$/.test(`${month} ${year} ${cvc}`);
      if (!/^Bearer pk_\w+$/.test(authorization) || !isComplete || Object.keys(form).join() !== FIELDS.join()) {
        return { error: { type: 'invalid_request_error', message: 'This is no request for a token.' } };
      }
      const digits = number.replaceAll(' ', '');
      if (digits === DECLINED_NUMBER) {
        return { error: { type: 'card_error', code: 'card_declined', message: 'Your card was declined.' } };
      }
      const id = `tok_${randomUUID()}`;
      unspent.add(id);
      return { id, object: 'token', type: 'card', card: { last4: digits.slice(-4) } };
    },
    spend(id: string): void {
      if (!unspent.delete(id)) {
        throw createHttpError(422, 'invalid_card_token', 'This card can’t be charged. Please link it again.');
      }
    },
  };
}
