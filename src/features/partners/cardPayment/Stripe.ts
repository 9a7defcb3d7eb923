import { createRecordReader } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { sendHttp } from '@/platform/http';
import type { CardToken } from '@/store/older/records';

const TIMEOUT_MS = 30_000;

/** Stripe's names of the required fields, in the order of validation, with the names used in error messages. */
const PARTS = { number: 'cardNumber', exp_month: 'expMonth', exp_year: 'expYear', cvc: 'cvc' };

type StripeCard = Record<keyof typeof PARTS, string | number>;

const readToken = createRecordReader<CardToken>({ 'id?': 'id' });

/** Client for Stripe, the only server that receives card numbers. Partners receive Stripe's token instead. */
export class Stripe {
  readonly stripePublicKey: string;

  constructor(stripePublicKey: string) {
    this.stripePublicKey = stripePublicKey;
  }

  defaultHeader(): Record<string, string> {
    return { Accept: 'application/json', Authorization: `Bearer ${this.stripePublicKey}` };
  }

  /** Returns the response body for any status code. Error responses contain an `error` field. */
  async stripePostRequest(path: string, fields: Record<string, string>): Promise<unknown> {
    const { STRIPE_URL } = buildConfiguration;
    if (!STRIPE_URL) {
      throw new Error('STRIPE_URL is not configured.');
    }
    const reply = await sendHttp({
      url: `${STRIPE_URL}/v1/${path}`,
      method: 'POST',
      headers: { ...this.defaultHeader(), 'Content-Type': 'application/x-www-form-urlencoded' },
      body: new URLSearchParams(fields).toString(),
      timeoutMs: TIMEOUT_MS,
    });
    return reply.json();
  }

  async createToken(card: StripeCard): Promise<CardToken> {
    const form: Record<string, string> = {};
    for (const [part, name] of Object.entries(PARTS)) {
      const value = card[part as keyof StripeCard];
      if (!value) {
        throw new Error(`${name} is required`);
      }
      form[`card[${part}]`] = String(value);
    }
    return readToken(await this.stripePostRequest('tokens', form));
  }
}
