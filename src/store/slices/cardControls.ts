import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AddressRecord, createRecordReader, mapById, readAddress, reuseEqualParts } from '@/library';

/** A payment card, as the server describes it. */
export interface CardRecord {
  id: string;
  name?: string | null;
  last_four_digits?: string;
  /** "shipped" is on its way to the member, and so is the replacement of a "damaged" one. */
  state?: 'normal' | 'locked' | 'shipped' | 'damaged' | (string & {});
  card_type?: string;
  /** The card's brand. */
  network?: string;
  /** The picture of the card, as the text of an SVG. */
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

/** Cards of other networks can't be controlled. A development build shows them all the same. */
function isControllable({ network }: CardRecord): boolean {
  return __DEV__ || network === 'Visa' || network === 'Mastercard';
}

const initialState: { cardsById: Record<string, CardRecord> } = { cardsById: {} };

const slice = createSlice({
  name: 'cardControls',
  initialState,
  reducers: {
    /** These are all cards there are. */
    receive: {
      prepare: (cards: CardRecord[]) => ({ payload: readCards({ cards }).cards }),
      reducer(state, { payload }: PayloadAction<CardRecord[]>) {
        state.cardsById = reuseEqualParts(state.cardsById, mapById(payload.filter(isControllable)));
      },
    },
    /** Changes the given members of a card that is stored. */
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
