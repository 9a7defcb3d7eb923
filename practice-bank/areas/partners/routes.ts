import { randomUUID } from 'node:crypto';
import type { Area } from '../../server/area.ts';
import { DAY_MS } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { refuse } from '../../server/refusals.ts';
import {
  BY_ID,
  CENTS,
  DAY,
  FILLED,
  FLAG,
  fields,
  listOf,
  oneOf,
  type Schema,
  TEXT,
  YES,
} from '../../server/schemas.ts';

const BILL = {
  provider_id: FILLED,
  amount: CENTS,
  provider_passcode: TEXT,
  special_instructions: TEXT,
  bill_images: listOf(TEXT, 1),
};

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

function choice(value: number, ...others: number[]) {
  return { value, options: [value, ...others] };
}

function createQuote(type: string) {
  const today = new Date().toISOString();
  return {
    id: randomUUID(),
    type,
    monthly_premium_in_cents: 1250,
    base_deductible: choice(50000, 25000, 100000),
    effective_date: {
      current_value: today,
      min_value: today,
      max_value: new Date(Date.now() + 7 * DAY_MS).toISOString(),
    },
    coverages: {
      personal_property: choice(1000000, 2000000),
      personal_liability: choice(10000000, 30000000),
      loss_of_use: choice(300000, 600000),
      medical_payments_to_others: choice(100000, 500000),
    },
    sample_policy_url: 'https://insurance.example/sample-policy',
  };
}

/** What the institution's partners answer through it: offers, negotiated bills and insurance. */
export const partners: Area = (api, bank) => {
  const billsByMember = new Map<string, object[]>();
  const quotes = createRecords<ReturnType<typeof createQuote>>(bank, 'quote');

  api.get('/offers/', async () => ({
    offers: [
      {
        title: 'Bring a neighbor',
        description: 'You both get $50 when a neighbor opens a checking account.',
        action_text: 'Learn more',
        icon: 'gift',
        url: 'https://mapleriver.example/neighbors',
        location: 'welcome',
      },
    ],
  }));

  api.get('/billshark/providers/', async () => ({
    providers: [
      { provider_id: 'northline', provider_name: 'Northline Mobile' },
      { provider_id: 'lakecable', provider_name: 'Lake Cable' },
    ],
  }));

  function getBills(memberId: string): object[] {
    const bills = billsByMember.get(memberId);
    if (!bills) {
      throw refuse(404, 'no_service_user', 'There is no Billshark user.');
    }
    return bills;
  }

  api.get('/billshark/bills/', async ({ memberId }) => ({ bills: getBills(memberId) }));

  const FOUR_DIGITS: Schema<string> = { type: 'string', pattern: '^[0-9]{4}$' };
  const user = fields({ tin_last_four: FOUR_DIGITS, date_of_birth: DAY });
  api.post('/billshark/user/', { schema: { body: user } }, async ({ memberId }) => {
    if (billsByMember.has(memberId)) {
      throw refuse(422, 'user_exists', 'A Billshark user already exists.');
    }
    billsByMember.set(memberId, []);
    return {};
  });

  api.post('/billshark/payment/', { schema: { body: fields({ card_token: FILLED }) } }, async () => ({}));

  api.post('/billshark/bills/', { schema: { body: fields(BILL) } }, async ({ memberId, body }) => {
    const bill = { id: randomUUID(), ...body, stage: 'Submitted' };
    getBills(memberId).push(bill);
    return bill;
  });

  api.post('/insurance/quote/', { schema: { body: QUOTE_REQUEST } }, async ({ body, memberId }) => ({
    quote: quotes.add(memberId, createQuote(body.type)),
  }));

  const change: Schema<Record<string, string | number>> = { type: 'object', minProperties: 1, maxProperties: 1 };
  api.put('/insurance/quote/:id/', { schema: { params: BY_ID, body: change } }, async ({ params, body, memberId }) => {
    const quote = quotes.get(memberId, params.id);
    const [[name = '', value] = []] = Object.entries(body);
    const choices = new Map(Object.entries({ ...quote.coverages, base_deductible: quote.base_deductible }));
    const chosen = choices.get(name);
    if (name === 'effective_date') {
      quote.effective_date.current_value = String(value);
    } else if (chosen?.options.includes(Number(value))) {
      chosen.value = Number(value);
    } else {
      throw refuse(422, 'invalid_change', 'This quote cannot be changed like that.');
    }
    return { quote };
  });

  const policy = fields({ quote_id: FILLED, card_token_id: FILLED, tos_approved: YES });
  api.post('/insurance/policy/', { schema: { body: policy } }, async ({ body, memberId }) => {
    const { id } = quotes.get(memberId, body.quote_id);
    return { policy: { policy: `MR-${id.slice(0, 8)}`, state: 'active' } };
  });
};
