import { randomUUID } from 'node:crypto';
import { createHttpError } from '../server/refusals.ts';

/** The only card number that is declined. */
const DECLINED_NUMBER = '4000000000000002';

const FIELDS = ['card[number]', 'card[exp_month]', 'card[exp_year]', 'card[cvc]'];

/** A valid token for tests without a card. */
export const PRACTICE_TOKEN = 'tok_practice';

/** Simulates Stripe's card tokens. A partner can charge each token once. */
export function createCardTokens() {
  const unspent = new Set([PRACTICE_TOKEN]);
  return {
    /** Returns a token or an `error`, in Stripe's response format. */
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
