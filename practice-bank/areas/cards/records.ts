/*
 * Supplies the cards that exist at the start, grouped by the id of their owner, and works out
 * details that a card doesn't store: its shipping address and its full number. The routes for
 * cards and for limits both obtain the cards by passing createCards to bank.records.
 */
import type { AddressRecord } from '@/library';
import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';
import { createOrganizations } from '../organizations/records.ts';
import { createCardSvg } from './art.ts';

export interface Card {
  id: string;
  name: string;
  last_four_digits: string;
  state: 'normal' | 'locked' | 'shipped' | 'damaged';
  card_type: 'debit' | 'atm';
  network: string;
  image: string;
}

const SLATE = createCardSvg('#2f4858', '#14262f');
const FOREST = createCardSvg('#2c6e49', '#143d27');
const SUNSET = createCardSvg('#a4503c', '#5a2338');

/**
 * Only the id and the last digits are required, because createCard has defaults for the rest.
 */
type Seed = Pick<Card, 'id' | 'last_four_digits'> & Partial<Card>;

function createCard(card: Seed): Card {
  // The spread must come last, so that the values of the seed replace the defaults.
  return { name: '', state: 'normal', card_type: 'debit', network: 'Visa', image: SLATE, ...card };
}

/**
 * Each name becomes one card. The position supplies the id and the last digits, from card-rita-1
 * with 8801 to card-rita-8 with 8808. A tenth name would give five digits, 88010.
 */
const RITAS_ACCOUNTS = ['Bakery', 'Household', 'Travel', 'Garden', 'Market', 'Studio', 'Savings', 'Children'];

const CARDS: Record<string, Card[]> = {
  'member-ada': [
    createCard({
      id: 'card-ada-debit',
      name: 'Everyday debit',
      last_four_digits: '4417',
      image: FOREST,
    }),
    createCard({
      id: 'card-ada-travel',
      last_four_digits: '2209',
      state: 'locked',
      network: 'Mastercard',
      image: SUNSET,
    }),
  ],
  'member-tom': [
    createCard({ id: 'card-tom-atm', last_four_digits: '7730', card_type: 'atm', network: 'Pulse' }),
    createCard({ id: 'card-tom-debit', name: 'Weekend card', last_four_digits: '5518', image: SUNSET }),
  ],
  'member-max': [
    createCard({
      id: 'card-max-debit',
      name: 'Only card',
      last_four_digits: '9031',
    }),
  ],
  // The key is an account id, so all holders of the account can see the card.
  'birch-operating': [createCard({ id: 'card-birch-debit', name: 'Workshop card', last_four_digits: '6120' })],
  'member-rita': RITAS_ACCOUNTS.map((name, index) =>
    createCard({
      id: `card-rita-${index + 1}`,
      name,
      last_four_digits: `880${index + 1}`,
      image: [SLATE, FOREST, SUNSET][index % 3] ?? SLATE,
    }),
  ),
};

export function createCards(bank: Bank) {
  return createRecords(bank, 'card', CARDS);
}

/** Returns the address of the member's business, or else the member's own mailing address. */
export function findShippingAddress(bank: Bank, memberId: string): { address?: AddressRecord } {
  const user = bank.members.get(memberId)?.user;
  const mailing = user?.addresses?.find(({ type }) => type === 'mailing');
  const address = bank.records(createOrganizations).get(user?.org_uuid ?? '')?.record.address;
  // The member's first address of whatever type is the last resort. The property is undefined if
  // there is none either, so callers must expect that.
  return { address: address ?? mailing ?? user?.addresses?.[0] };
}

/** Returns the full card number, security code and expiration date, which the list of cards omits. */
export function getSensitiveInfo({ network, last_four_digits }: Card) {
  // Every network except Mastercard gets the second prefix. A Visa card that ends in 4417 has the
  // number 4000123412344417. Since the ending is read from the card, the number changes when a
  // replacement changes the last digits.
  const bin = network === 'Mastercard' ? '52001234' : '40001234';
  return { pan: `${bin}1234${last_four_digits}`, cvv: '123', expiration_date: '2029-03-31' };
}
