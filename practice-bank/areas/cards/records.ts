export interface Card {
  id: string;
  name: string;
  last_four_digits: string;
  state: 'normal' | 'locked' | 'shipped' | 'damaged';
  card_type: 'debit' | 'atm';
  network: string;
  holder: string;
}

const CARDS: Card[] = [
  {
    id: 'card-ada-debit',
    name: 'Everyday debit',
    last_four_digits: '4417',
    state: 'normal',
    card_type: 'debit',
    network: 'Visa',
    holder: 'member-ada',
  },
  {
    id: 'card-ada-travel',
    name: '',
    last_four_digits: '2209',
    state: 'locked',
    card_type: 'debit',
    network: 'Mastercard',
    holder: 'member-ada',
  },
  {
    id: 'card-tom-atm',
    name: '',
    last_four_digits: '7730',
    state: 'normal',
    card_type: 'atm',
    network: 'Pulse',
    holder: 'member-tom',
  },
];

export function createCards(): Card[] {
  return structuredClone(CARDS);
}
