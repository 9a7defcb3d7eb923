import { randomUUID } from 'node:crypto';
import { type Area, refusal } from '../../server/area.ts';
import { DAY_MS } from '../../server/clock.ts';

const TEXT = { type: 'string' };
const FILLED = { type: 'string', minLength: 1 };
const FLAG = { type: 'boolean' };
const DAY = { type: 'string', pattern: '^[0-9]{4}-[0-9]{2}-[0-9]{2}$' };

/** Every member must be there, and no other may. */
function exactly(properties: Record<string, object>) {
  return { type: 'object', required: Object.keys(properties), additionalProperties: false, properties };
}

const BILL = {
  provider_id: FILLED,
  amount: { type: 'integer', minimum: 1 },
  provider_passcode: TEXT,
  special_instructions: TEXT,
  bill_images: { type: 'array', minItems: 1, items: TEXT },
};

const PERSON = exactly({ email: FILLED, first_name: FILLED, last_name: FILLED, date_of_birth: DAY });
const ADDRESS = exactly({
  street_address: FILLED,
  street_address_2: TEXT,
  city: FILLED,
  region_code: FILLED,
  postal_code: FILLED,
});
const ALARMS = { burglar_alarm: FLAG, fire_alarm: FLAG };
const HOUSE = { square_ft: FILLED, single_family: FLAG, primary_home: FLAG };
const QUOTE = { user: PERSON, address: ADDRESS, dog_biting_history: FLAG };

const QUOTE_SCHEMA = {
  oneOf: [
    exactly({ type: { const: 'renters' }, ...QUOTE, property: exactly(ALARMS) }),
    exactly({
      type: { enum: ['condo', 'homeowners'] },
      ...QUOTE,
      property: exactly({ ...ALARMS, ...HOUSE }),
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
export const partners: Area = (api) => {
  const billsByMember = new Map<string, object[]>();
  const quotes = new Map<string, ReturnType<typeof createQuote>>();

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

  api.get('/billshark/bills/', async ({ memberId = '' }, reply) => {
    const bills = billsByMember.get(memberId);
    return bills ? { bills } : reply.code(404).send(refusal('no_service_user', 'There is no Billshark user.'));
  });

  const user = exactly({ tin_last_four: { type: 'string', pattern: '^[0-9]{4}$' }, date_of_birth: DAY });
  api.post('/billshark/user/', { schema: { body: user } }, async ({ memberId = '' }, reply) => {
    if (billsByMember.has(memberId)) {
      return reply.code(422).send(refusal('user_exists', 'A Billshark user already exists.'));
    }
    billsByMember.set(memberId, []);
    return {};
  });

  api.post('/billshark/payment/', { schema: { body: exactly({ card_token: FILLED }) } }, async () => ({}));

  api.post('/billshark/bills/', { schema: { body: exactly(BILL) } }, async ({ memberId = '', body }, reply) => {
    const bills = billsByMember.get(memberId);
    if (!bills) {
      return reply.code(404).send(refusal('no_service_user', 'There is no Billshark user.'));
    }
    const bill = { id: randomUUID(), ...(body as object), stage: 'Submitted' };
    bills.push(bill);
    return bill;
  });

  api.post<{ Body: { type: string } }>('/insurance/quote/', { schema: { body: QUOTE_SCHEMA } }, async ({ body }) => {
    const quote = createQuote(body.type);
    quotes.set(quote.id, quote);
    return { quote };
  });

  const change = { type: 'object', minProperties: 1, maxProperties: 1 };
  api.put<{ Params: { id: string }; Body: Record<string, never> }>(
    '/insurance/quote/:id/',
    { schema: { body: change } },
    async ({ params, body }, reply) => {
      const quote = quotes.get(params.id);
      const [[name = '', value] = []] = Object.entries(body);
      const field = Object.entries({ ...quote?.coverages, base_deductible: quote?.base_deductible }).find(
        ([known]) => known === name,
      )?.[1];
      if (quote && name === 'effective_date') {
        quote.effective_date.current_value = String(value);
      } else if (field?.options.includes(Number(value))) {
        field.value = Number(value);
      } else {
        return reply.code(422).send(refusal('invalid_change', 'This quote cannot be changed like that.'));
      }
      return { quote };
    },
  );

  const policy = exactly({ quote_id: FILLED, card_token_id: FILLED, tos_approved: { const: true } });
  api.post<{ Body: { quote_id: string } }>(
    '/insurance/policy/',
    { schema: { body: policy } },
    async ({ body }, reply) =>
      quotes.has(body.quote_id)
        ? { policy: { policy: `MR-${body.quote_id.slice(0, 8)}`, state: 'active' } }
        : reply.code(404).send(refusal('quote_not_found', 'There is no such quote.')),
  );
};
