/*
 * Quotes and sells insurance. A quote starts with default choices, is changed one choice at a
 * time, and becomes a policy when the member pays with a card token. The premium is never stored:
 * `price` computes it from the current choices for each response, so it can't disagree with them.
 * Handlers change the stored quote in place.
 */
import { randomUUID } from 'node:crypto';
import { createCardTokens } from '../../partnerPages/cardTokens.ts';
import type { Area } from '../../server/area.ts';
import { DAY_MS } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, DAY, FILLED, FLAG, fields, oneOf, type Schema, TEXT, YES } from '../../server/schemas.ts';

const PERSON = fields({ email: FILLED, first_name: FILLED, last_name: FILLED, date_of_birth: DAY });
const ADDRESS = fields({
  street_address: FILLED,
  street_address_2: TEXT,
  city: FILLED,
  region_code: FILLED,
  postal_code: FILLED,
});
const ALARMS = { burglar_alarm: FLAG, fire_alarm: FLAG };
const HOUSE = { square_ft: FILLED, single_family: FLAG, primary_home: FLAG };
const QUOTE = { user: PERSON, address: ADDRESS, dog_biting_history: FLAG };

/**
 * `oneOf` demands exactly one match, which holds because the two variants have no `type` in
 * common. Only homes that are owned need details of the house and the mortgage. The TypeScript
 * type mentions just `type`, the one field that the handler reads.
 */
const QUOTE_REQUEST: Schema<{ type: string }> = {
  oneOf: [
    fields({ type: oneOf('renters'), ...QUOTE, property: fields(ALARMS) }),
    fields({
      type: oneOf('condo', 'homeowners'),
      ...QUOTE,
      property: fields({ ...ALARMS, ...HOUSE }),
      mortgage: FLAG,
    }),
  ],
};

/** Returns a selected amount with its options, in cents and in ascending order. */
function choice(value: number, ...options: number[]) {
  // `value` must be one of `options`, because `price` uses its position among them; a missing
  // value would count as step -1.
  return { value, options };
}

/**
 * Every coverage starts at its lowest option and the deductible at the middle one, which is the
 * base price. Renters get no `dwelling_limit`, so a later attempt to change it is refused.
 */
function createQuote(type: string) {
  const today = new Date().toISOString();
  return {
    id: randomUUID(),
    type,
    base_deductible: choice(50_000, 25_000, 50_000, 100_000),
    effective_date: {
      current_value: today,
      min_value: today,
      max_value: new Date(Date.now() + 30 * DAY_MS).toISOString(),
    },
    coverages: {
      personal_property: choice(1_000_000, 1_000_000, 2_000_000, 5_000_000),
      personal_liability: choice(10_000_000, 10_000_000, 30_000_000),
      loss_of_use: choice(300_000, 300_000, 600_000),
      medical_payments_to_others: choice(100_000, 100_000, 500_000),
      ...(type !== 'renters' && { dwelling_limit: choice(30_000_000, 30_000_000, 45_000_000) }),
    },
    sample_policy_url: 'http://insurance.example/sample-policy',
  };
}

type Quote = ReturnType<typeof createQuote>;

/** Adds the monthly premium. Each step up in coverage adds $1.50, each step up in the deductible saves $1.50. */
function price(quote: Quote) {
  // The position in the ascending options is the step: a deductible of 25,000 cents is step 0 and
  // one of 100,000 is step 2.
  const getStep = ({ value, options }: ReturnType<typeof choice>) => options.indexOf(value);
  const steps = Object.values(quote.coverages).reduce((sum, cover) => sum + getStep(cover), 0);
  // The `+ 1` offsets the default deductible, which is step 1, so a new quote costs 1250 cents.
  // With personal property at step 2, loss of use at step 1 and the deductible at step 2, it is
  // 1250 + 150 * (3 + 1 - 2) = 1550 cents.
  return { ...quote, monthly_premium_in_cents: 1250 + 150 * (steps + 1 - getStep(quote.base_deductible)) };
}

export const serveInsurance: Area = (api, bank) => {
  const quotes = createRecords<Quote>(bank, 'quote');
  // Keyed by the id of the quote, so one quote leads to one policy at most.
  const policies = new Map<string, object>();
  const cardTokens = bank.records(createCardTokens);

  api.post('/insurance/quote/', { schema: { body: QUOTE_REQUEST } }, async ({ body, memberId }) => ({
    quote: price(quotes.add(memberId, createQuote(body.type))),
  }));

  // A request changes exactly one thing. The integer is in cents for an amount and in seconds
  // since 1970 for `effective_date`.
  const change: Schema<Record<string, number>> = {
    type: 'object',
    minProperties: 1,
    maxProperties: 1,
    additionalProperties: { type: 'integer' },
  };
  api.put('/insurance/quote/:id/', { schema: { params: BY_ID, body: change } }, async ({ params, body, memberId }) => {
    const quote = quotes.get(memberId, params.id);
    // The schema guarantees one entry; the defaults satisfy the type checker.
    const [[name = '', value = 0] = []] = Object.entries(body);
    // The map is new, but its values are the quote's own objects, so assigning `chosen.value`
    // below changes the stored quote. A name that isn't a choice of this quote gives undefined and
    // ends in the 422.
    const choices = new Map(Object.entries({ ...quote.coverages, base_deductible: quote.base_deductible }));
    const chosen = choices.get(name);
    if (name === 'effective_date') {
      // `Date` counts in milliseconds, hence the factor.
      quote.effective_date.current_value = new Date(value * 1000).toISOString();
    } else if (chosen?.options.includes(value)) {
      chosen.value = value;
    } else {
      throw createHttpError(422, 'invalid_change', 'This quote cannot be changed like that.');
    }
    return { quote: price(quote) };
  });

  // Buying a policy charges the first month, so the request needs an idempotency key.
  const keyed = { type: 'object', required: ['idempotency-key'] };
  const policy = fields({ quote_id: FILLED, card_token_id: FILLED, tos_approved: YES });
  api.post('/insurance/policy/', { schema: { headers: keyed, body: policy } }, async ({ body, memberId }) => {
    const { id, effective_date } = quotes.get(memberId, body.quote_id);
    // Comes before `spend`, so repeating a purchase doesn't use up another card token.
    if (policies.has(id)) {
      throw createHttpError(422, 'already_insured', 'You have this policy already.');
    }
    cardTokens.spend(body.card_token_id);
    // An unchanged quote starts at its time of creation, which has passed by now, so the policy is
    // 'active'. A later start makes it 'future'.
    const state = new Date(effective_date.current_value).getTime() > Date.now() ? 'future' : 'active';
    // The first eight characters of a UUID are its first group: an id that begins with '3f2a9c10-'
    // gives 'MR-3f2a9c10'.
    const bought = { policy: `MR-${id.slice(0, 8)}`, state };
    policies.set(id, bought);
    return { policy: bought };
  });
};
