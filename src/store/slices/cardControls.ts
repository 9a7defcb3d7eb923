import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AddressRecord, createRecordReader, mapById, readAddress, reuseEqualParts } from '@/library';

export interface CardRecord {
  id: string;
  name?: string | null;
  last_four_digits?: string;
  /** "shipped" cards are in the mail. For "damaged" cards, a replacement is in the mail. */
  state?: 'normal' | 'locked' | 'shipped' | 'damaged' | (string & {});
  card_type?: string;
  /** Card brand, such as "Visa". */
  network?: string;
  /** Card image as SVG source. */
  image?: string | null;
  shipping?: { address?: AddressRecord | null } | null;
}

const readCard = createRecordReader<CardRecord>({
  id: 'id',
  'name?': 'text',
  'last_four_digits?': 'text',
  'state?': 'text',
  'card_type?': 'text',
  'network?': 'text',
  'image?': 'text',
  'shipping?': createRecordReader<NonNullable<CardRecord['shipping']>>({ 'address?': readAddress }),
});

const readCards = createRecordReader<{ cards: CardRecord[] }>({ cards: [readCard] });

/** Only Visa and Mastercard cards can be controlled. Development builds show all cards. */
function isControllable({ network }: CardRecord): boolean {
  return __DEV__ || network === 'Visa' || network === 'Mastercard';
}

const initialState: { cardsById: Record<string, CardRecord> } = { cardsById: {} };

const slice = createSlice({
  name: 'cardControls',
  initialState,
  reducers: {
    /** Replaces all stored cards. */
    receive: {
      prepare: (cards: CardRecord[]) => ({ payload: readCards({ cards }).cards }),
      reducer(state, { payload }: PayloadAction<CardRecord[]>) {
        state.cardsById = reuseEqualParts(state.cardsById, mapById(payload.filter(isControllable)));
      },
    },
    /** Updates the given fields of a stored card. */
    update: {
      prepare: (card: CardRecord) => ({ payload: readCard(card) }),
      reducer(state, { payload }: PayloadAction<CardRecord>) {
        Object.assign(state.cardsById[payload.id] ?? {}, payload);
      },
    },
  },
});

export const { actions, reducer } = slice;

export function selectCards(state: { cardControls: typeof initialState }): Record<string, CardRecord> {
  return state.cardControls.cardsById;
}
