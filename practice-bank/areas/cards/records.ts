import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';

export interface Card {
  id: string;
  name: string;
  last_four_digits: string;
  state: 'normal' | 'locked' | 'shipped' | 'damaged';
  card_type: 'debit' | 'atm';
  network: string;
}

const CARDS: Record<string, Card[]> = {
  'member-ada': [
    {
      id: 'card-ada-debit',
      name: 'Everyday debit',
      last_four_digits: '4417',
      state: 'normal',
      card_type: 'debit',
      network: 'Visa',
    },
    {
      id: 'card-ada-travel',
      name: '',
      last_four_digits: '2209',
      state: 'locked',
      card_type: 'debit',
      network: 'Mastercard',
    },
  ],
  'member-tom': [
    {
      id: 'card-tom-atm',
      name: '',
      last_four_digits: '7730',
      state: 'normal',
      card_type: 'atm',
      network: 'Pulse',
    },
  ],
};

export function createCards(bank: Bank) {
  return createRecords(bank, 'card', CARDS);
}
