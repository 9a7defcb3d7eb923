/*
 * Simulates the Billshark service for each member in a fixed order: create a user, register a
 * card, submit bills, then answer a question if a bill has one. `getBills` guards the steps after
 * the first with a 404. Users, payers and bills live in this closure, whereas card tokens and
 * photos come from `bank.records`.
 */
import { randomUUID } from 'node:crypto';
import type { Cents } from '@/library';
import { createCardTokens } from '../../partnerPages/cardTokens.ts';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import {
  BY_ID,
  CENTS,
  DAY,
  FILLED,
  fields,
  listOf,
  oneOf,
  type Schema,
  TEXT,
  type ValueOf,
} from '../../server/schemas.ts';

/**
 * Serves as the public list and as the source of the ids that `BILL` accepts, so a new provider
 * needs only an entry here.
 */
const PROVIDERS = [
  { provider_id: 'northline', provider_name: 'Northline Mobile' },
  { provider_id: 'lakecable', provider_name: 'Lake Cable' },
];

/**
 * The final dot demands at least one character after the comma, so a data URL without an image is
 * refused.
 */
const PHOTO: Schema<string> = { type: 'string', pattern: '^data:image/jpeg;base64,.' };

/**
 * The amount may be null; `createBill` then records 0 as the original amount.
 */
const BILL = fields({
  provider_id: oneOf(...PROVIDERS.map(({ provider_id }) => provider_id)),
  amount: { ...CENTS, nullable: true } as Schema<Cents | null>,
  provider_passcode: TEXT,
  special_instructions: TEXT,
  bill_images: listOf(PHOTO, 1),
});

const ANSWER = fields({
  missing_information_question: { ...FILLED, nullable: true } as Schema<string | null>,
  missing_information_response: FILLED,
});

/** The provider requires the account's PIN, so a bill without it has the stage `Missing Information`. */
function createBill({ provider_id, amount, provider_passcode }: ValueOf<typeof BILL>) {
  // Both time fields take this one value, so they are equal until the bill changes.
  const now = new Date().toISOString();
  return {
    bill_id: randomUUID(),
    provider_name: PROVIDERS.find((provider) => provider.provider_id === provider_id)?.provider_name,
    original_bill_amount: amount ?? 0,
    negotiation_start_time: now,
    modified_date_time: now,
    stage: provider_passcode ? 'New' : 'Missing Information',
    total_savings: 0,
    total_monthly_savings: 0,
    ...(!provider_passcode && { missing_data: { missing_information: 'What is the PIN of your account?' } }),
  };
}

/** Stores the first photo of each submitted bill, by member. */
export function createPhotographedBills() {
  const photographs = new Map<string, string[]>();
  return {
    list: (memberId: string) => photographs.get(memberId) ?? [],
    // Builds a new array instead of extending the old one, so a list handed out earlier doesn't
    // grow. Photos are in order of submission, while the bills of a member start with the newest.
    add: (memberId: string, photograph = '') =>
      photographs.set(memberId, [...(photographs.get(memberId) ?? []), photograph]),
  };
}

/** Simulates a service that negotiates bills. Members first need an account and a card there. */
export const serveBillshark: Area = (api, bank) => {
  // The presence of a key means that the member has a user there. An empty array is a user without
  // bills; no entry at all leads to a 404.
  const billsByMember = new Map<string, ReturnType<typeof createBill>[]>();
  const payers = new Set<string>();
  const cardTokens = bank.records(createCardTokens);
  const photographed = bank.records(createPhotographedBills);

  api.get('/billshark/providers/', async () => ({ providers: PROVIDERS }));

  // Returns the stored array itself, so a bill added to the result is kept.
  function getBills(memberId: string) {
    const bills = billsByMember.get(memberId);
    if (!bills) {
      throw createHttpError(404, 'no_service_user', 'There is no Billshark user.');
    }
    return bills;
  }

  api.get('/billshark/bills/', async ({ memberId }) => ({ bills: getBills(memberId) }));

  const FOUR_DIGITS: Schema<string> = { type: 'string', pattern: '^[0-9]{4}$' };
  const user = fields({ tin_last_four: FOUR_DIGITS, date_of_birth: DAY });
  api.post('/billshark/user/', { schema: { body: user } }, async ({ memberId }) => {
    // A second registration would replace the list below and lose the member's bills.
    if (billsByMember.has(memberId)) {
      throw createHttpError(422, 'user_exists', 'A Billshark user already exists.');
    }
    billsByMember.set(memberId, []);
    return {};
  });

  const payment = fields({ card_token: FILLED });
  api.post('/billshark/payment/', { schema: { body: payment } }, async ({ memberId, body }) => {
    // Called only for its error: without a user, the request ends before the card token is spent.
    getBills(memberId);
    cardTokens.spend(body.card_token);
    // Comes after `spend`, so a token that is refused with an error doesn't make the member a
    // payer.
    payers.add(memberId);
    return {};
  });

  api.post('/billshark/bills/', { schema: { body: BILL } }, async ({ memberId, body }) => {
    const bills = getBills(memberId);
    if (!payers.has(memberId)) {
      throw createHttpError(422, 'no_payment', 'Billshark has no card of yours.');
    }
    const bill = createBill(body);
    // Puts the newest bill first.
    bills.unshift(bill);
    photographed.add(memberId, body.bill_images[0]);
    return bill;
  });

  api.put('/billshark/bills/:id/', { schema: { params: BY_ID, body: ANSWER } }, async ({ memberId, params }) => {
    const bill = getBills(memberId).find(({ bill_id }) => bill_id === params.id);
    // One condition covers an unknown bill and a bill in another stage. After an answer the stage
    // is 'In Progress', so a second answer gets the 404.
    if (bill?.stage !== 'Missing Information') {
      throw createHttpError(404, 'no_question', 'Nobody has asked you anything about this bill.');
    }
    return Object.assign(bill, { stage: 'In Progress', modified_date_time: new Date().toISOString() });
  });
};
